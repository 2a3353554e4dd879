/*
 * Checks scenario content and reports each dead end through content.Fail, going on after a failure
 * so that one run lists them all. Check goes through the steps of the scenarios first; CheckNames
 * then looks up anchors, items, windows and game states, and CheckKeys looks up tutorial keys and
 * signals. The names of windows and states and the keys of scripts are read from the code by
 * reflection, once, into static sets. Anchors and saved keys are gathered from the content on each
 * run.
 */
using Core.GameState;
using Core.UI;
using Core.UI.Components;
using Engine.Assets;
using Game.Expedition.Quests;
using Game.Module.Tutorial.Triggers;
using Game.Scenario;
using Game.Scenario.ScenarioSteps;
using Game.Scenario.ScenarioSteps.Kovra;

namespace Game.Tutorial;

/// <summary>
/// Finds scenarios that would keep the player for ever, or never begin: a step that waits for nobody, or for a window, an
/// element, an item, a place, a key or a signal that doesn't exist.
/// </summary>
public sealed class ScenariosLeadOn : IContentRule
{
    private static readonly HashSet<string> s_windows = NamesOf(typeof(UIComponent));
    private static readonly HashSet<string> s_states = NamesOf(typeof(IGameState));
    /// <summary>
    /// GetRawConstantValue works only on constants, so the public fields of GameTutorialCommonMarks
    /// must all be const strings. Any other field would throw while this class is being
    /// initialized.
    /// </summary>
    private static readonly HashSet<string> s_keysOfScripts =
        [.. typeof(GameTutorialCommonMarks).GetFields().Select(field => (string)field.GetRawConstantValue()!)];

    public void Check(ContentCheck content)
    {
        // Steps are gathered from three kinds of config. Steps kept in a new kind would go
        // unchecked until it is added here.
        var scenarios = content.Find<TutorialStepConfig>().Select(found => (found.Value.ScenarioData.ScenarioSteps, found.Place))
            .Concat(content.Find<ScenarioData>().Select(found => (found.Value.ScenarioSteps, found.Place)))
            .Concat(content.Find<ScenarioStepConfig>().Select(found => (found.Value.Steps, found.Place)));
        foreach (var (steps, place) in scenarios)
        {
            foreach (var step in steps.Where(step => !step.EndsByItself))
            {
                content.Fail(place, $"nothing ends the step {step.Name}");
            }
        }

        CheckNames(content);
        CheckKeys(content);
    }

    /// <summary>
    /// Searches this assembly only, so a window declared in another one would be reported as
    /// missing. IsAssignableFrom also accepts abstract classes, and the kind itself if it is
    /// declared here, so their names pass too.
    /// </summary>
    private static HashSet<string> NamesOf(Type kind) =>
        [.. typeof(ScenariosLeadOn).Assembly.GetTypes().Where(kind.IsAssignableFrom).Select(type => type.Name)];

    private static void CheckNames(ContentCheck content)
    {
        var anchors = content.Find<Anchor>().Select(found => found.Value.Id).ToHashSet();
        foreach (var (step, place) in content.Find<IAnchorStepData>())
        {
            foreach (var anchor in step.Anchors.Where(anchor => !anchors.Contains(anchor)))
            {
                content.Fail(place, $"there is no anchor '{anchor}'");
            }
        }

        // The pattern needs an item to look at: a step whose Item is null is passed over, and only
        // an item with an invalid key fails.
        foreach (var (_, place) in content.Find<IItemStepData>().Where(found => found.Value.Item is { IsKeyValid: false }))
        {
            content.Fail(place, "the step names no item");
        }

        foreach (var (step, place) in content.Find<IPopupStepData>().Where(found => !s_windows.Contains(found.Value.PopupType)))
        {
            content.Fail(place, $"there is no window '{step.PopupType}'");
        }

        foreach (var (step, place) in content.Find<WaitChangeStateScenarioStateData>().Where(found => !s_states.Contains(found.Value.StateNameType)))
        {
            content.Fail(place, $"there is no game state '{step.StateNameType}'");
        }
    }

    private static void CheckKeys(ContentCheck content)
    {
        // The same interface serves steps that save a key and steps that wait for one, and IsSaved
        // tells them apart. Only the existence of a saving step is checked, not that it comes
        // before the waiting one.
        var steps = content.Find<ITutorialKeyStepData>().ToList();
        var saved = steps.Where(step => step.Value.IsSaved).Select(step => step.Value.TutorialKey)
            .Concat(content.Find<SaveTutorialKeyStepConfig>().Select(found => found.Value.TutorialKey))
            .ToHashSet();
        var awaited = steps.Where(step => !step.Value.IsSaved).Select(step => (step.Value.TutorialKey, step.Place));

        // Scripts save keys too, and what comes later may ask for them.
        var begins = content.Find<StartTutorialByPrevKeyTrigger>().Select(found => (found.Value.TutorialKey, found.Place))
            .Concat(content.Find<GameTutorialCompleted>().Select(found => (found.Value.TutorialKey, found.Place)))
            .Concat(content.Find<BoardTrigger>().Select(found => (found.Value.TutorialKey, found.Place)))
            .Where(found => found.TutorialKey.Length > 0 && !s_keysOfScripts.Contains(found.TutorialKey));
        // Suppose the content saves only 'a'. A trigger with 'a' passes, one with 'b' fails unless
        // 'b' is a key of scripts, and one with an empty key was dropped above. Waiting steps
        // don't go through that filter, so for them a key of scripts fails too unless the content
        // saves it.
        foreach (var (key, place) in awaited.Concat(begins).Where(found => !saved.Contains(found.TutorialKey)))
        {
            content.Fail(place, $"nothing saves the key '{key}'");
        }

        // Signals are compared with a list in code, not with content. A new one has to be in
        // GameTutorialCommonMarks.Signals before a step may wait for it.
        foreach (var (step, place) in content.Find<WaitCompletedSignalScenarioStepData>()
            .Where(found => !GameTutorialCommonMarks.Signals.Contains(found.Value.TutorialSignalKeyStep)))
        {
            content.Fail(place, $"nothing gives the signal '{step.TutorialSignalKeyStep}'");
        }
    }
}
