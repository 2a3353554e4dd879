using Core.Common;
using Core.GameState;
using Engine.Assets;
using Game.Core;
using Game.Location;
using Game.Merge;
using Game.Meta;
using Game.Quests;
using Game.Scenario;
using Game.Tutorial;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>Developers get on from wherever they are in the story, and nothing of what they skip is left behind.</summary>
public sealed class SkippedStoryTests : DeveloperFixture
{
    private const string LastQuest = "M_001ML_Quest14";
    private const int Patience = 100;

    // Deeds after which a quest is skipped that has brought no lesson. One that has just begun may still bring it.
    private const int Quiet = 15;

    private static bool IsTaught => Find<TutorialManager>() is { HasActiveTutorials: true };

    [Fact]
    public void One_button_leads_to_the_end_of_each_island()
    {
        Begin(hasStory: true);
        SkipUntilOver("P_001PE_Quest012");
        Enter<MetaState>("M_001ML");
        SkipUntilOver(LastQuest);
        Enter<CoreState>("P_002MM", Get<LocationManager>().Get("P_002MM"));
        SkipUntilOver("P_002MM_Quest09");
        Enter<CoreState>("P_001PE", Get<LocationManager>().Get("P_001PE"));
        SkipUntilOver("P_001PE_Quest015");
    }

    [Fact]
    public void It_leads_on_from_the_middle_of_each_lesson_and_after_those_that_were_broken_off()
    {
        Begin(hasStory: true);
        var player = new SensiblePlayer(Game);
        var (lessons, begun, current) = (0, 0, (string?)null);
        for (var deeds = 1; !IsOver(LastQuest); deeds++)
        {
            Assert.True(deeds < Patience * Quiet, $"stuck: {player.Thoughts}");
            var quest = Find<QuestManager>()?.Quests.FirstOrDefault()?.Reference.AssetName;
            if (quest != current)
            {
                (begun, current) = (deeds, quest);
            }

            if (quest is null || !(IsTaught || deeds - begun >= Quiet))
            {
                player.Act();
                continue;
            }

            if (IsTaught && lessons++ % 2 == 0)
            {
                Get<ScenarioManager>().Terminate();
            }

            SkipUntilOver(quest);
        }

        Assert.True(lessons > 10);
    }

    [Theory]
    [InlineData("Skip hard step")]
    [InlineData("Skip all active steps")]
    public void The_menu_ends_a_lesson_that_thinks(string button)
    {
        Begin(hasStory: true);
        Enter<MetaState>("M_001ML");
        var player = new SensiblePlayer(Game);
        while (!Leftovers.Find().Any() || Get<ScenarioManager>().IsRunning)
        {
            player.Act();
        }

        Use("Tutorial", button);
        Game.Seconds(0.5);
        Assert.Empty(Leftovers.Find());
        Assert.False(IsTaught);
    }

    private static T? Find<T>()
        where T : class => ContainerContext.Instance.Container?.Find<T>();

    private static bool IsOver(string quest) =>
        Find<LocationManager>()?.Get<IMergeExpeditionModel>(quest[..7])!.Record.QuestProfile.IsConcluded(
            AssetStore.Current.LoadNow<QuestConfig>($"Expeditions/{quest[..7]}/Quests/{quest}")!.Reference) ?? false;

    private void Enter<TState>(string place, params object[] model)
        where TState : class, IGameState
    {
        // The last quest of an island leads away from it.
        Game.Seconds(1);
        Game.Until(() => StartedGames.IsInPlace());
        Game.Seconds(1);
        Get<LocationManager>().SetDestination(place);
        Get<IGameStateManager>().Enter<TState, DefaultTransition>(model).SafeForget();
        Game.Until(() => Find<ILocationContext>()?.LocationModel?.ID == place);
        Game.Seconds(2);
    }

    private void SkipUntilOver(string quest)
    {
        for (var taps = 0; !IsOver(quest); taps++)
        {
            Assert.True(taps < Patience, $"{quest} doesn't end");
            Game.Tap("LocationQuestCheats");
            Game.Seconds(2);
        }

        Assert.Empty(Leftovers.FindBetweenLessons(Game));
    }
}
