using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Maps;
using Game.Quests.Tasks;

namespace Game.Quests;

/// <summary>
/// Whoever taps things as soon as they appear may have done what a quest asks for before people speak of it. So the things wait
/// for the quest, or the talk has them as its subject, without which it is left out.
/// </summary>
public sealed class TalksSpeakOfWhatIsThere : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var place in QuestPlace.FindAll(content))
        {
            var things = MapLife.Of(place.Assets);
            foreach (var quest in place.Assets.Quests.Where(quest => quest.Requirements.Count > 0))
            {
                Check(content, AssetStore.Current.LoadNow<QuestConfig>(quest.Reference)!, things);
            }
        }
    }

    private static void Check(ContentCheck content, QuestConfig quest, List<MapLife> things)
    {
        if (quest.Task is not ILocationEntityTask { Selector: { } asked })
        {
            return;
        }

        foreach (var (talk, where) in content.FindWithin<DialogStepConfig>(quest).Where(talk => quest.ActivationSteps.Contains(talk.Value)))
        {
            // One is enough to speak of all that are like it.
            var shown = things.SelectMany(thing => thing.Forms).Where(form => talk.Subject is { } subject && form.Matches(subject))
                .Select(form => form.Kind).ToHashSet();
            var unexpected =
                from thing in things
                from form in thing.Forms
                where form.Matches(asked) && form.Kind.HasComponent<InteractionCost>() && !IsWaitingFor(form.Kind, quest)
                let later = thing.Forms.SkipWhile(earlier => earlier != form).Skip(1)
                where !shown.Contains(form.Kind) || later.Any(next => next.Matches(talk.Subject))
                select form.Kind.AssetName;
            if (unexpected.FirstOrDefault() is { } name)
            {
                content.Fail(where, $"{name} may be gone before people speak of it: make it the subject of the talk, or let it wait for the quest");
            }
        }
    }

    private static bool IsWaitingFor(EntityConfig thing, QuestConfig quest) =>
        (thing.GetAny<InteractionRequirement>()?.Requirements ?? []).Concat(thing.GetAny<UpgradeRequirement>()?.Requirements ?? [])
            .Any(requirement => requirement is RequirementQuest { Value: true } before && before.Reference.Equals(quest.Reference));
}
