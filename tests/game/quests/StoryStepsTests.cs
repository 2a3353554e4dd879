/*
 * Plays the story from home to the marsh and back to its end against a headless game. The test
 * enters states and finishes locations itself, and between those steps PlayUntil advances time,
 * dismisses windows and completes quest tasks until a condition holds. All steps share one game,
 * so each relies on the state that the one before it left behind.
 */
using Core.Common;
using Core.GameState;
using Core.PlayerProfile;
using Driver;
using Engine.Files;
using Engine.Platform;
using Game;
using Game.Core;
using Game.Location;
using Game.Meta;
using Game.Profile;
using Game.Quests;
using Game.Tutorial;
using Game.UI.Transition;
using Shared.TaskUtils;

/// <summary>
/// All that happens around the quests of home and marsh, for a player whose tasks do themselves and who needs no lessons.
/// </summary>
public sealed class StoryStepsTests : IDisposable
{
    /// <summary>
    /// The preference is set inside the start callback, ahead of GameProgram.Start, so that the
    /// game already finds the tutorials switched off when it comes up.
    /// </summary>
    private readonly HeadlessHost _game = new(() =>
    {
        Preferences.Current.Set("TutorialManager.active", 0);
        GameProgram.Start();
    });

    private static LocationManager Locations => Get<LocationManager>();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Home_opens_the_marsh_and_the_marsh_leads_home_to_the_lamp_and_the_end()
    {
        PlayUntil(() => State == "CoreState");
        Get<IGameStateManager>().Enter<MetaState, DefaultTransition>().SafeForget();
        PlayUntil(() => State == "MetaState");
        PlayUntil(() => Locations.Get("P_002MM").Record.State == LocationState.ACTIVE_NEW);
        Assert.True(Get<IProfileManager>().Get<GameFeaturesRecord>().BonusItemsUnlocked);
        Assert.True(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("M_001ML_Quest07_Map"));

        Locations.SetDestination("P_002MM");
        Get<IGameStateManager>().Enter<CoreState, DefaultTransition>(Locations.Get<CoreModel>("P_002MM")!).SafeForget();
        PlayUntil(() => State == "CoreState");
        Assert.NotNull(_game.TryFind("Travel"));
        PlayUntil(() => State == "MetaState");
        Assert.Equal(LocationState.ACTIVE_PASSED, Locations.Get("P_002MM").Record.State);

        Get<PlayerController>().ProvideLevel(5);
        PlayUntil(() => Get<IProfileManager>().Get<GameTutorialRecord>().HasKey("ReefLens"));
        Locations.FinishLocation("P_001PE");

        // The player learns that this is all for now, and so do the islands in the fog.
        PlayUntil(() => _game.TryFind("StoryEndWindow") is not null);
        PlayUntil(() => Get<IQuestProvider>().Quests!.All(quest => Get<QuestManager>().IsQuestConcluded(quest.Reference)));
        _game.Until(() => _game.CanTap("Ways/Open/Map"));
        _game.Tap("Ways/Open/Map");
        _game.Seconds(2);
        Assert.True(_game.Shows("Not told yet"));
    }

    private static string? State => Application.Current.Tags.GetValueOrDefault("MState");

    /// <summary>
    /// Drives the game until the condition holds, which is checked before each pass, so a condition
    /// that is already true costs no time. Despite its name, second counts passes of half a second:
    /// the limit of 300 is reached after about 150 seconds.
    /// </summary>
    private void PlayUntil(Func<bool> condition)
    {
        for (var second = 0; !condition(); second++)
        {
            var quests = ContainerContext.Instance.Container?.Find<QuestManager>()?.Quests.ToArray() ?? [];
            if (second > 300)
            {
                Assert.Fail($"Stuck in {State} with {string.Join(", ", quests.Select(quest => $"{quest} {quest.Record.Status} at {quest.StepType}"))}");
            }

            // Only one of these is handled in a pass; what it uncovers waits for the next.
            if (_game.Services.Question is not null)
            {
                _game.Services.Answer(0);
            }
            else if (_game.TryFind("DialogWindow/Skip") is not null && _game.TryFind("Cover") is null)
            {
                _game.Tap("DialogWindow/Skip");
            }
            else if (_game.TryFind("Continue") is not null)
            {
                _game.Tap("Continue");
            }

            // Tasks that ask for a completed location are left alone, so the test has to finish
            // the place itself, as it does with P_001PE. The array made above keeps this loop
            // valid if completing a task changes the manager's quests.
            foreach (var quest in quests.Where(quest => quest.IsActivated && quest.Task is not null and not Game.Quests.Tasks.LocationCompleteTaskModel))
            {
                quest.Task!.Complete();
            }

            _game.Seconds(0.5);
        }
    }
}
