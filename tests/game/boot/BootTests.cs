/*
 * Runs the whole game in a HeadlessHost, answers its questions and taps its buttons. Hosts of one
 * test share a folder, so disposing of one and starting another shows what was really saved. Lose
 * makes chosen assets impossible to find, which stands for places that can't be entered. Start is
 * the usual way in; tests that follow the application's signals, or must act in the middle of the
 * start, pass a Signals object to Begin instead.
 */
using Core.Common;
using Core.Events;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Files;
using Engine.Injection;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;
using Game;
using Game.Expedition.Maps;
using Game.Location;
using Game.UI;

/// <summary>The real game, from the start of the program to its end and to the next start.</summary>
public sealed class BootTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("boot-test-").FullName;

    private static ItemManager Items => Get<ItemManager>();

    /// <summary>
    /// Asks the running game each time, so after a new start it is the record read from the disk.
    /// </summary>
    private static LocationRecord FirstIsland =>
        Get<LocationManager>().Get(GameStarter.DEFAULT_LOCATION).Record;

    private static ItemReference Coin => Get<Game.Items.ItemConfig>().Coin;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_new_player_accepts_the_terms_and_finds_everything_again_at_the_next_start()
    {
        using (var game = Start())
        {
            game.Until(() => game.Services.Question is not null);
            // Until the terms are answered, the game behind them can't be played.
            Assert.Null(game.TryFind("Travel"));
            game.Services.Answer(0);
            Arrive(game, "CoreState");
            Assert.True(game.Shows("Merge"));

            Items.Apply(new Transaction(new ConsumablePack(Coin, 7), "test"));
            game.Tap("Travel");
            Arrive(game, "MetaState");
        }

        using (var game = Start())
        {
            Arrive(game, "MetaState");
            Assert.Null(game.Services.Question);
            // The 7 coins given above come on top of 100 that the game itself gave.
            Assert.Equal(107, Items.Get<ConsumablePack>(Coin).Amount);
        }

        // No second file whose name begins with Profile may be left over. EarlierProfile.json
        // doesn't match the pattern.
        Assert.Equal(["Profile.json"], Directory.GetFiles(_folder, "Profile*").Select(Path.GetFileName));
    }

    /// <summary>
    /// The cases spoil, in turn, the name of the place where the player is, the key under which
    /// that place is stored, and the type of its record.
    /// </summary>
    [Theory]
    [InlineData("\"Location\":\"P_001PE\"", "\"Location\":\"P_404PE\"")]
    [InlineData("\"P_001PE\":{", "\"P_001QE\":{")]
    [InlineData("\"__type\":\"CoreRecord\"", "\"__type\":\"MetaRecord\"")]
    public void A_place_with_a_wrong_name_in_the_file_is_found_with_all_that_was_done_there(string name, string wrong)
    {
        using (var game = Start())
        {
            game.Until(() => game.Services.Question is not null);
            game.Services.Answer(0);
            Arrive(game, "CoreState");
            // A mark to recognise the record by: a place made anew wouldn't have it.
            FirstIsland.EndTime = 77;
        }

        var profile = Path.Combine(_folder, "Profile.json");
        var text = File.ReadAllText(profile);
        // Without this check a changed file format would make Replace do nothing, and the test
        // would pass on an intact file.
        Assert.Contains(name, text);
        SafeFile.Write(profile, text.Replace(name, wrong));
        // Leaves the altered file as the only one to load. File.Delete doesn't mind if there is
        // none.
        File.Delete(Path.Combine(_folder, "EarlierProfile.json"));

        using (var game = Start())
        {
            Arrive(game, "CoreState");
            Assert.Equal(77, FirstIsland.EndTime);
        }
    }

    [Fact]
    public void A_player_for_whom_no_place_can_be_entered_is_told_so_and_the_game_ends()
    {
        using var game = Start();
        game.Until(() => game.Services.Question is not null);
        // Both places vanish while the terms are still open, so neither the first destination nor
        // the other one can be entered once they are accepted.
        Lose(Game.Core.CoreScene.Address, Game.Meta.MetaScene.Address);
        game.ExpectError("There is no asset");
        game.ExpectError("can't be entered");
        game.Services.Answer(0);

        game.Until(() => game.Services.Question is not null);
        Assert.Equal(["Sail elsewhere"], game.Services.Question!.Buttons);
        game.Services.Answer(0);
        game.Until(() => game.Services.Question is not null);
        Assert.Equal(["Quit"], game.Services.Question!.Buttons);
        // The game only asks to quit when the player has answered the last card.
        Assert.False(Application.Current.IsQuitAsked);
        game.Services.Answer(0);
        Assert.True(Application.Current.IsQuitAsked);
    }

    /// <summary>
    /// Without the scene the journey fails early, and errors is empty. Without the HUD the scene
    /// itself can be found and the failure comes later, with one more error to expect.
    /// </summary>
    [Theory]
    [InlineData(Game.Meta.MetaScene.Address)]
    [InlineData(Game.Meta.UI.MetaHUD.Address, "Pool spawn")]
    public void A_journey_that_fails_leads_back_to_where_the_player_was(string missing, params string[] errors)
    {
        using var game = Start();
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        Arrive(game, "CoreState");
        game.Seconds(1);

        Lose(missing);
        Array.ForEach(["There is no asset", "[Flow]", .. errors], game.ExpectError);
        game.Tap("Travel");
        game.Until(() => game.Services.Question is not null);
        Assert.Equal("We can't land there", game.Services.Question!.Title);
        game.Services.Answer(0);

        ArriveBehindLoadingScreen(game);
        game.Seconds(1);
        // The tap proves that the player is not just back but can use the place again.
        game.Tap("Merge board");
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    [InlineData(1)]
    public void The_way_on_from_a_place_that_is_closed_at_the_start_is_covered_however_quick_the_answer(double seconds)
    {
        // OnSetup runs when SETUPED is heard, after the assets can be looked up but before the
        // first place is entered. Only the core scene is lost, so there is another place to go on
        // to.
        var signals = new Signals { OnSetup = () => Lose(Game.Core.CoreScene.Address) };
        using var game = new HeadlessHost(() => Begin(signals), _folder);
        game.ExpectError("There is no asset");
        game.ExpectError("can't be entered");
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Frames(1);
        game.Until(() => game.Services.Question is not null);
        Assert.Equal("We can't land there", game.Services.Question!.Title);
        game.Seconds(seconds);
        game.Services.Answer(0);
        ArriveBehindLoadingScreen(game);
    }

    [Fact]
    public void A_saved_game_in_which_no_place_can_be_entered_is_kept_and_a_new_one_begins()
    {
        using (var game = Start())
        {
            game.Until(() => game.Services.Question is not null);
            game.Services.Answer(0);
            Arrive(game, "CoreState");
        }

        // Read after the host is disposed of, so it includes what the game saved while ending.
        var old = File.ReadAllText(Path.Combine(_folder, "Profile.json"));
        var signals = new Signals { OnSetup = () => Lose(Game.Core.CoreScene.Address) };
        using (var game = new HeadlessHost(() => Begin(signals), _folder))
        {
            game.ExpectError("There is no asset");
            game.ExpectError("can't be entered");
            game.Until(() => game.Services.Question is not null);
            // A player with a saved game is offered a new one; without one, only the second button
            // appears.
            Assert.Equal(["New game", "Sail elsewhere"], game.Services.Question!.Buttons);

            game.ExpectError("The saved game can't be set aside");
            var thread = Environment.CurrentManagedThreadId;

            // The writer, on its own thread, may be saving just now.
            SafeFile.BeforeStep = () =>
            {
                // Throws only on the thread of the test, which is the one that answers the
                // question and so sets the saved game aside. A failure on the writer's thread
                // would be a different error.
                if (Environment.CurrentManagedThreadId == thread)
                {
                    throw new UnauthorizedAccessException("The folder is locked.");
                }
            };
            game.Services.Answer(0);
            // BeforeStep is static: left in place, it would also break the second attempt and
            // later tests.
            SafeFile.BeforeStep = null;
            Assert.Equal("Your progress can't be saved", game.Services.Question!.Title);
            // Closes the notice without choosing a button, which leads back to the question before
            // it.
            game.Services.Answer(-1);

            Assert.Equal(["New game", "Sail elsewhere"], game.Services.Question!.Buttons);
            game.Services.Answer(0);
            Assert.True(Application.Current.IsRestartAsked);
        }

        // Single demands that just one such file is left, under whatever name. So the old game is
        // kept unchanged, and ending the game didn't write a new profile beside it.
        Assert.Equal(old, File.ReadAllText(Assert.Single(Directory.GetFiles(_folder, "Profile*"))));
        using (var game = Start())
        {
            game.Until(() => game.Services.Question is not null);
            // The terms are asked again, as for a new player.
            Assert.Equal("Accept", game.Services.Question!.Buttons[^1]);
        }
    }

    [Fact]
    public void Every_part_of_the_game_hears_how_far_the_start_has_come_and_what_the_player_does()
    {
        var signals = new Signals();
        using (var game = new HeadlessHost(() => Begin(signals), _folder))
        {
            game.Until(() => game.Services.Question is not null);
            Assert.Equal(["INITIAL", "STARTUP"], signals.Heard);
            game.Services.Answer(0);
            game.Until(() => signals.Heard.Contains("STARTED"));
            Application.Current.SetFocus(false);
            Application.Current.SetPaused(true);
            // The screen is kept awake only while the game isn't paused.
            Assert.False(game.Services.IsKeptAwake);
            Application.Current.SetPaused(false);
            Assert.True(game.Services.IsKeptAwake);
            Application.Current.SetFocus(true);
        }

        // Compared after the host is disposed of, because QUIT is heard only then. The order
        // counts as well as the names.
        Assert.Equal(
            ["INITIAL", "STARTUP", "SETUPED", "STARTED", "UNFOCUS", "PAUSE", "RESUME", "FOCUS", "QUIT"], signals.Heard);
    }

    [Fact]
    public void A_question_lies_over_everything_until_a_button_or_the_back_key_answers_it()
    {
        using var game = Start();
        game.Until(() => game.Services.Question is not null);
        var question = game.Services.Question!;
        var answer = MessageCard.Ask(question.Title, question.Message, ["Read the terms", .. question.Buttons]);
        game.Seconds(0.5);

        game.Tap("Message/Button 1");
        // The result is the number of the button; the back key below gives -1.
        Assert.Equal(1, answer.Result);
        Assert.Null(game.TryFind("Message"));

        answer = MessageCard.Ask(question.Title, question.Message, ["No", "Yes"]);
        game.Frames(1);
        game.Press(Engine.Input.Key.Escape);
        Assert.Equal(-1, answer.Result);
    }

    private static void Arrive(HeadlessHost game, string state) =>
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == state);

    /// <summary>Nobody sees how the place is put together.</summary>
    private static void ArriveBehindLoadingScreen(HeadlessHost game)
    {
        game.Until(() => LoadedScenes.Current.Find<Map>() is not null && game.TryFind("InitialLoadingScreen") is not null);
        Assert.NotEqual("", game.Find("InitialLoadingScreen/Foot/Hint/Text").Get<Label>()!.Text);
        // Looks at every frame on the way, since a loading screen that vanished for a single one
        // would show the unfinished place.
        while (!StartedGames.IsInPlace())
        {
            Assert.NotNull(game.TryFind("InitialLoadingScreen"));
            game.Frames(1);
        }
    }

    /// <summary>
    /// Sends the given addresses to "Lost", for which there is no asset, and leaves others as they
    /// are. A second call replaces the first.
    /// </summary>
    private static void Lose(params string[] addresses) =>
        AssetStore.Current.AddressTransform = address => addresses.Contains(address) ? "Lost" : address;

    private static void Begin(Signals signals)
    {
        var container = new Container();
        container.Install<GameInstaller>();
        container.Start();
        // Before the startup scene is loaded, so that the signals hear INITIAL too.
        container.Inject(signals);
        container.Get<SceneLoader>().Load(StartupScene.Address);
        Application.Current.Quitting += () =>
        {
            ContainerContext.Instance.Clear();
            container.Dispose();
        };
    }

    private HeadlessHost Start() => new(Story.StartWithout, _folder);

    private sealed class Signals
    {
        public List<string> Heard { get; } = [];

        public Action? OnSetup { get; init; }

        [EventHandler(ApplicationEventSignal.INITIAL)]
        [EventHandler(ApplicationEventSignal.STARTUP)]
        [EventHandler(ApplicationEventSignal.SETUPED)]
        [EventHandler(ApplicationEventSignal.STARTED)]
        [EventHandler(ApplicationEventSignal.PAUSE)]
        [EventHandler(ApplicationEventSignal.RESUME)]
        [EventHandler(ApplicationEventSignal.FOCUS)]
        [EventHandler(ApplicationEventSignal.UNFOCUS)]
        [EventHandler(ApplicationEventSignal.QUIT)]
        private void Hear(Event signal)
        {
            // Keeps what follows the first dot of the type, such as "SETUPED". A type without a
            // dot would throw here.
            Heard.Add(signal.Type.Split('.')[1]);
            if (signal.Type == ApplicationEventSignal.SETUPED)
            {
                OnSetup?.Invoke();
            }
        }
    }
}
