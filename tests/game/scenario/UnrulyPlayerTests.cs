/*
 * Plays the real game without a screen, from a random seed, and checks that no misbehaviour gets
 * the player stuck or brings a lesson back. Start opens a game on the folder that belongs to the
 * test, so a later game goes on where the last one was saved. Within a game, Mischief does
 * something foolish and SensiblePlayer answers with one useful deed. Lessons reads from the log
 * what has begun and ended, and CheckLeftovers makes sure that a finished lesson leaves nothing
 * behind.
 */
using System.Globalization;
using Core.Common;
using Core.Items;
using Core.Localization;
using Driver;
using Engine.Assets;
using Engine.Input;
using Engine.Platform;
using Game;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Quests;
using Game.UI;

/// <summary>
/// Somebody who does everything but what the hands show: closes what opens, goes elsewhere, and ends the game in the middle
/// of each lesson, to go on in another language and another window. Between that they do one sensible thing at a time, and
/// that must always be possible.
/// </summary>
[Trait(SharedTests.Length, "a whole story")]
public sealed class UnrulyPlayerTests : IDisposable
{
    private const string LastQuest = "M_001ML_Quest14";
    private const string Passed = "[Tutorial] Complete";
    /// <summary>
    /// The most deeds that one player may need for the whole story, counted over all their games.
    /// </summary>
    private const int Patience = 5000;
    /// <summary>
    /// Seconds of game time to let pass so that the latest progress gets saved.
    /// </summary>
    private const double UntilSaved = 2.5;

    /// <summary>
    /// Outlives the single games and carries the saved progress from one to the next, until Dispose
    /// deletes it.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("unruly-test-").FullName;
    /// <summary>
    /// When the last game ended, so that the next does not go back in time. Null before the first,
    /// which then keeps the clock's own start.
    /// </summary>
    private DateTimeOffset? _time;

    private static AdvisorController Advisor => Get<AdvisorController>();

    /// <summary>Players of a single lesson.</summary>
    public static TheoryData<int> Seeds => Players("2");

    /// <summary>Players of the whole story, which takes each a while.</summary>
    public static TheoryData<int> Stories => Players("1");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Stories))]
    public void The_whole_story_can_be_played_whatever_players_do_instead_and_no_lesson_comes_twice(int seed)
    {
        // Every choice is drawn from this one generator, so the seed named in a failure plays the
        // same story again.
        var random = new Random(seed);
        var passed = new List<string>();
        for (var (deeds, isOver) = (0, false); !isOver;)
        {
            using var game = Start(random);
            var player = new SensiblePlayer(game);
            // A game lasts 3 to 59 deeds, since the upper bound is not included.
            for (var left = random.Next(3, 60); left > 0 && !isOver; left--)
            {
                Mischief.Do(game, random);
                player.Act();
                Assert.True(++deeds < Patience, $"Player {seed} is stuck after {string.Join(", ", passed)}: {player.Thoughts}");
                CheckLeftovers(game, player);
                isOver = IsConcluded(LastQuest);
            }

            // What is passed meanwhile has to be saved as well.
            for (var known = -1; known != Lessons(game).Count();)
            {
                known = Lessons(game).Count();
                game.Seconds(UntilSaved);
            }

            // Read before the game is gone, because the log belongs to this one game.
            passed.AddRange(Lessons(game).Where(line => line.StartsWith(Passed, StringComparison.Ordinal)));
            _time = game.Clock.Now;
            // Half of the games are killed and the others are just disposed, so that progress has
            // to survive both kinds of ending.
            if (random.Next(2) == 0)
            {
                game.Kill(_folder);
            }
        }

        // A lesson completed twice, even in two different games, would stand in the list twice.
        Assert.Equal(passed.Distinct(), passed);
    }

    [Fact]
    public void Who_leaves_after_each_merge_is_shown_what_is_left_to_do()
    {
        var logs = 0;
        for (var merges = 0; merges < 3; merges++)
        {
            using var game = Start(new Random(merges));
            var player = new SensiblePlayer(game);
            // Plays on until a hand shows a merge. The deed after the loop is the one that follows
            // the hand, and then the game is left.
            for (var deeds = 0; Advisor.GetLifecycle<TutorialUIMoveHandModel>() is null; deeds++)
            {
                Assert.True(deeds < 100, $"No hand shows merge {merges + 1}: {player.Thoughts}");

                // Whoever merges before anybody has spoken of it needs no hand.
                game.Until(() => !Get<Attention>().IsAwaited);
                player.Act();
            }

            player.Act();
            var log = AssetStore.Current.LoadNow<Item>("Common/Items/Driftwood3")!.Reference;
            // Overwritten in each round, so the check at the end sees the amount after the third
            // merge.
            logs = Get<ItemManager>().Get<ConsumablePack>(log).Amount;
        }

        Assert.Equal(1, logs);
    }

    [Fact]
    public void Who_makes_planks_of_the_first_log_at_once_is_not_sent_back_to_the_board()
    {
        using var game = Start(new Random(0));
        var player = new SensiblePlayer(game);
        for (var deeds = 0; Count("Driftwood3") == 0; deeds++)
        {
            Assert.True(deeds < 100, player.Thoughts);
            player.Act();
        }

        // Takes the first log away and gives planks in a single transaction, without the board, as
        // if the player had merged on unasked.
        Assert.True(Get<ItemManager>().Apply(new Transaction([.. new[] { "-1 Driftwood3", "1 Driftwood4" }.Select(ConsumablePack.Parse)], "test")));
        game.Tap("Page/Home");
        for (var second = 0; second < 20; second++)
        {
            game.Seconds(1);
            // A box with text may open meanwhile. It is closed each time, so that it cannot be
            // what keeps the arrow away.
            if (game.TryFind("Stage/Box/Text") is not null)
            {
                game.Press(Key.Escape);
            }

            Assert.False(Advisor.IsActive<UIArrowModel>());
        }

        // The amount of 0 means nothing here: the text is parsed to get at the item's reference.
        static int Count(string item) => Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;
    }

    [Fact]
    public void Who_asks_the_gate_in_vain_is_sent_to_the_board_and_not_to_the_gate_again()
    {
        using var game = Start(new Random(0));
        var player = new SensiblePlayer(game);
        while (!Lessons(game).Any(line => line.EndsWith("Run Toll", StringComparison.Ordinal)))
        {
            player.Act();
        }

        game.Until(() => Advisor.GetLifecycle<TutorialHandEntityModel>() is not null);
        // Asks at the gate twice without having what it wants. After that the hand at the gate
        // must be gone and another must point at the interface.
        for (var taps = 0; taps < 2; taps++)
        {
            game.Tap("P_001PE_Customs");
            game.Seconds(0.5);
        }

        game.Seconds(5);
        Assert.Null(Advisor.GetLifecycle<TutorialHandEntityModel>());
        // Taps the place that the hand points to and not the button by name, so this also proves
        // that the hand leads to the board.
        game.Tap(game.PointOf(game.Find("TutorialUiHand (1)")));
        game.Seconds(1.5);
        Assert.True(Get<IMergeContext>().IsBoardOpen);
        Assert.False(Advisor.IsActive<TutorialUiHandModel>());
    }

    [Fact]
    public void Who_wants_to_see_the_settings_in_the_middle_of_a_lesson_hears_what_comes_first()
    {
        using var game = Start(new Random(0));
        var player = new SensiblePlayer(game);
        while (Advisor.GetLifecycle<TutorialHandEntityModel>() is null)
        {
            player.Act();
        }

        game.Tap("Settings");
        game.Seconds(0.5);
        // The text is looked up through the localization, because Start picks a random language.
        Assert.True(game.Shows(Get<LocalizationManager>().Localize("tutor.lock.hint")));
    }

    /// <summary>
    /// Gives the seeds from 0 upwards: "2" makes players 0 and 1. The variable MONKEYS overrides
    /// the usual number for every theory that draws from here, and a value that is no whole number
    /// throws.
    /// </summary>
    private static TheoryData<int> Players(string usual) =>
        [.. Enumerable.Range(0, int.Parse(Environment.GetEnvironmentVariable("MONKEYS") ?? usual, CultureInfo.InvariantCulture))];

    /// <summary>
    /// False as long as there is no container or no location manager in it, so it can be asked at
    /// any moment of a game.
    /// </summary>
    private static bool IsConcluded(string quest) =>
        ContainerContext.Instance.Container?.Find<LocationManager>() is { } locations
        && locations.Get<IMergeExpeditionModel>("M_001ML")!.Record.QuestProfile.IsConcluded(
            AssetStore.Current.LoadNow<QuestConfig>("Expeditions/M_001ML/Quests/" + quest)!.Reference);

    /// <summary>What a lesson has left may still wait for a last deed, or for the player to turn away.</summary>
    private static void CheckLeftovers(HeadlessHost game, SensiblePlayer player)
    {
        // Leaves the lesson up to twelve rounds of Escape and one sensible deed to clear up.
        // Without leftovers it does nothing to the game.
        for (var deeds = 0; Leftovers.FindBetweenLessons(game).Any(); deeds++)
        {
            Assert.True(deeds < 12, $"{Lessons(game).LastOrDefault()}, but it leaves {string.Join(", ", Leftovers.Find())}: {player.Thoughts}");
            game.Press(Key.Escape);
            player.Act();
        }
    }

    /// <summary>What the log says of lessons that have begun or ended.</summary>
    private static IEnumerable<string> Lessons(HeadlessHost game) =>
        game.Log.Select(line => line.Text).Where(
            line => line.StartsWith("[Tutorial", StringComparison.Ordinal) || line.StartsWith("Running tutorial", StringComparison.Ordinal));

    private HeadlessHost Start(Random random)
    {
        var locales = Enum.GetValues<Locale>();
        // Time and language are set before the program starts, so that it starts with them. The
        // window's size comes from the same generator, so adding or moving a draw changes the
        // story behind each seed.
        var game = new HeadlessHost(
            () =>
            {
                var clock = (HandClock)Clock.Current;
                clock.Start = _time ?? clock.Start;
                Language.Set(locales[random.Next(locales.Length)]);
                GameProgram.Start();
            },
            _folder,
            random.Next(800, 2400),
            random.Next(600, 1400));
        // The game may ask something before it lets the player in. The first answer is given then,
        // and play has to begin after it.
        game.Until(() => game.Services.Question is not null || IsPlaying);
        if (game.Services.Question is not null)
        {
            game.Services.Answer(0);
        }

        game.Until(() => IsPlaying);

        // Lessons wait until the player has seen where they are.
        game.Seconds(1);
        return game;
    }

    /// <summary>
    /// Either of the two states counts, since a game that goes on may start in one or the other.
    /// </summary>
    private static bool IsPlaying => Application.Current.Tags.GetValueOrDefault("MState") is "CoreState" or "MetaState";
}
