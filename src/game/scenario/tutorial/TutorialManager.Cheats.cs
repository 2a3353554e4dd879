using Core.Admin.Cheat;
using Engine.Files;

namespace Game.Tutorial;

/// <summary>The developer menu's page about tutorials, and how developers skip them.</summary>
public sealed partial class TutorialManager : ICheatProvider
{
    private string _chosenScript = "";

    public IEnumerable<CheatList> Cheats =>
    [
        new(
            "Tutorial",
            new CheatItem.Button("Skip hard step", TerminateCurrentSteps),
            new CheatItem.Button("Skip all active steps", TerminateActiveSteps),
            new CheatItem.Checkbox("Tutorial", IsTutorialActive, SetActive),
            new CheatItem.GroupH(
                new CheatItem.Dropdown(
                    _chosenScript, _scriptModels.Keys.Select(script => script.AssetName), name => _chosenScript = name),
                new CheatItem.Button("Run", RunChosenScript))),
    ];

    /// <summary>Whether a tutorial leads the player by the hand.</summary>
    public bool HasActiveTutorials => WaysToSkip(onlyHard: true).Count > 0;

    /// <summary>Ends the tutorials that lead the player by the hand, as if they had been passed.</summary>
    public void TerminateCurrentSteps() => WaysToSkip(onlyHard: true).ForEach(static skip => skip());

    private static bool SetActive(bool isActive)
    {
        Preferences.Current.Set(ActivePreference, isActive ? 1 : 0);
        return isActive;
    }

    private void TerminateActiveSteps() => WaysToSkip(onlyHard: false).ForEach(static skip => skip());

    /// <summary>One for each tutorial that runs.</summary>
    private List<Action> WaysToSkip(bool onlyHard) =>
    [
        .. from step in _models
           where step.Value.IsRunning && (step.Key.Hard || !onlyHard)
           select (Action)step.Value.Skip,
        .. from script in _scriptModels
           where script.Value.IsRunning && !(script.Value.IsWatching && onlyHard)
           select (Action)(() => OnTutorialScriptCompleted(script.Key)),
    ];

    private void RunChosenScript()
    {
        if (_scriptModels.Keys.FirstOrDefault(script => script.AssetName == _chosenScript) is { } found)
        {
            OnTutorialScriptReady(found);
        }
        else
        {
            Log.Error($"Tutorial script {_chosenScript} not found");
        }
    }
}
