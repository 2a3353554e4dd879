/*
 * Checks how a player is led home at the end of the reef's story, over several runs of the game.
 * Each run is a host of its own on the same temporary folder, and killing it with that folder is
 * how progress reaches the next one. The games follow one another and never overlap, because
 * services, assets and scenes are reached through static access. The first run always sets up the
 * state, and later ones play or only wait and look for a hand.
 */
using System.Numerics;
using Core.Common;
using Core.PlayerProfile;
using Driver;
using Engine.Assets;
using Engine.Platform;
using Engine.Scenes;
using Game;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Merge.Configs;
using Game.Quests;
using Game.Tutorial;

/// <summary>The end of the first visit to the reef: from then on, all that is left to do waits at home.</summary>
public sealed class WayHomeTests : IDisposable
{
    private const string Boat = "Ways/Open/Travel";
    private const string Map = "Ways/Open/Map";

    /// <summary>
    /// A folder for each test, as xUnit makes a new instance for every one; Dispose deletes it with
    /// all the saved progress.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("way-home-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Who_has_come_to_the_end_of_the_story_and_closes_the_map_is_led_home_all_the_same_and_after_a_restart()
    {
        using (var game = Start())
        {
            DoAllQuestsButTheLast();
            game.Seconds(3);
            game.Kill(_folder);
        }

        using (var game = Start())
        {
            var player = new SensiblePlayer(game);
            // Lets the player act until the map window opens, at most 20 times, and then fails
            // with the player's thoughts as the reason.
            for (var deeds = 0; game.TryFind("MapSelectionWindow") is null; deeds++)
            {
                Assert.True(deeds < 20, $"Nobody shows the map: {player.Thoughts}");
                player.Act();
            }

            game.Tap("MapSelectionWindow/Buttons/Close");
            // The map is closed without a choice, so a hand has to point to the boat instead. It
            // counts as shown when an active hand lies within 5 pixels of the button.
            game.Until(() => IsShown(game, Boat));
            game.Seconds(3);
            game.Kill(_folder);
        }

        using (var game = Start())
        {
            game.Until(() => IsShown(game, Boat));

            // Nothing else has to wait for it.
            game.Tap("Settings");
            game.Seconds(1);
            game.Tap("SettingsWindow/Body/Close");
            game.Seconds(1);
            game.Until(() => IsShown(game, Boat));
            game.Tap(Boat);
            // Home is reached when the state tag says so and somebody is already speaking there.
            game.Until(() => Application.Current.Tags["MState"] == "MetaState" && game.TryFind("Stage/Box/Text") is not null);
            // Sends the player back to the reef, so the last run can show that the hand does not
            // return once they have been home.
            Get<LocationManager>().SetDestination("P_001PE");
            game.Seconds(3);
            game.Kill(_folder);
        }

        using (var game = Start())
        {
            game.Seconds(5);
            Assert.False(IsShown(game, Boat));
        }
    }

    [Fact]
    public void Who_has_found_home_without_the_map_is_not_kept_from_the_board_to_be_shown_it_when_they_are_back()
    {
        using (var game = Start())
        {
            DoAllQuestsButTheLast();
            // Marks the home part as begun, though in this test the player never went there
            // through the map.
            Get<IProfileManager>().Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MetaFarmContent1);
            game.Seconds(3);
            game.Kill(_folder);
        }

        using (var game = Start())
        {
            var player = new SensiblePlayer(game);
            for (var deeds = 0; !game.CanTap(Map); deeds++)
            {
                Assert.True(deeds < 20, $"There is no map: {player.Thoughts}");
                player.Act();
            }

            // Time enough for a hand to come. It must not, and the board must open as usual.
            game.Seconds(5);
            Assert.False(IsShown(game, Map));
            game.Tap("Merge board");
            game.Seconds(2);
            Assert.True(Get<IMergeContext>().IsBoardOpen);
        }
    }

    /// <summary>Whether a hand taps there.</summary>
    private static bool IsShown(HeadlessHost game, string path) => game.TryFind(path) is { } button
        && LoadedScenes.Current.FindAll<TutorialUiHand>().Exists(hand =>
            hand.SceneObject.IsActive && Vector2.Distance(game.PointOf(hand.SceneObject), game.PointOf(button)) < 5);

    /// <summary>
    /// Writes the end of the story straight into the records, which needs a running game. Both
    /// loops rely on the order of the configuration: they take what stands before the last quest
    /// and before the lesson Home, and leave out those two and all after them.
    /// </summary>
    private static void DoAllQuestsButTheLast()
    {
        var services = ContainerContext.Instance.Container!;
        var reef = AssetStore.Current.LoadNow<MergeExpeditionAssetsConfig>("Locations/P_001PE_Assets")!;
        var quests = services.Get<LocationManager>().Get<IMergeExpeditionModel>("P_001PE")!.Record.QuestProfile;
        foreach (var quest in reef.Quests.Select(settings => settings.Reference).TakeWhile(quest => quest.AssetName != "P_001PE_Quest013"))
        {
            // Nobody has to cut the grass.
            if (quest.AssetName is not ("P_001PE_Quest012" or "P_001PE_QuestS1"))
            {
                quests.Get(quest).Status = QuestStatus.Concluded;
            }
        }

        foreach (var lesson in reef.TutorialConfig!.Tutorials.TakeWhile(lesson => lesson.AssetName != "Home"))
        {
            services.Get<IProfileManager>().Get<TutorialProfile>().CompleteTutorial(lesson.Reference);
        }
    }

    /// <summary>
    /// The caller owns the host and has to dispose of it before starting the next. It returns one
    /// second after arrival, so the records can be reached at once.
    /// </summary>
    private HeadlessHost Start()
    {
        var game = new HeadlessHost(() => GameProgram.Start(), _folder);
        game.Arrive();
        game.Seconds(1);
        return game;
    }
}
