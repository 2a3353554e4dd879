/*
 * Starts the real game on a copy of a saved one while a file of its content is cut in half or
 * gone, and checks what the player meets: a refusal to start, a question, or play as usual. Each
 * test opens a HeadlessHost on the save's folder, calls Damage and only then GameProgram.Start,
 * since Damage changes the AssetStore that the game reads. The shipped files stay whole, as the
 * damage lies in a second folder that is added to the store.
 */
using Driver;
using Engine.Assets;
using Engine.Files;
using Engine.Platform;
using Engine.Scenes;
using Engine.Text;
using Game;
using Game.Expedition.Maps;

/// <summary>The real game begins with a saved one, after a disk or a download has damaged a file of its content.</summary>
public sealed class DamagedContentTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so every case gets its own save and its own
    /// damage.
    /// </summary>
    private readonly string _data = Directory.CreateTempSubdirectory("damage-test-").FullName;
    private readonly string _content = Directory.CreateTempSubdirectory("damage-test-").FullName;

    public DamagedContentTests() => File.Copy(Path.Combine(AppContext.BaseDirectory, "profile/MidstOfStory.json"), Profile);

    private string Profile => Path.Combine(_data, "Profile.json");

    public void Dispose()
    {
        Directory.Delete(_data, recursive: true);
        Directory.Delete(_content, recursive: true);
    }

    /// <summary>
    /// The system speaks German, yet the last row expects English: there the broken file is the one
    /// that the languages are set up with.
    /// </summary>
    [Theory]
    [InlineData("Common/Items.json", true, "Dein Spielstand ist unberührt.")]
    [InlineData("Common/Items.json", false, "Dein Spielstand ist unberührt.")]
    [InlineData("Crafting/Recipes.json", false, "Dein Spielstand ist unberührt.")]
    [InlineData("Locations/P_001PE_Board.json", true, "Dein Spielstand ist unberührt.")]
    [InlineData("Common/Configs/LocationConfigMap.json", false, "Dein Spielstand ist unberührt.")]
    [InlineData("Common/Configs/LocalizationConfig.json", true, "Your saved game is untouched.")]
    public void Without_what_it_needs_from_the_start_it_says_so_and_touches_nothing(string file, bool isHalf, string comfort)
    {
        var saved = File.ReadAllText(Profile);
        using (var game = new HeadlessHost(folder: _data))
        {
            game.Services.SystemLanguage = "de";
            Damage(game, file, isHalf);

            var end = Assert.Throws<PlatformException>(() => GameProgram.Start());
            Assert.Contains($"content/{file}", end.Message);
            Assert.EndsWith(comfort, end.Message);
        }

        // The host is closed by now, so what it writes on its way out would show as well: a second
        // file fails Single, a changed save the comparison after it.
        Assert.Equal(Profile, Assert.Single(Directory.GetFiles(_data)));
        Assert.Equal(saved, File.ReadAllText(Profile));
    }

    [Fact]
    public void A_piece_that_may_lie_in_a_damaged_file_does_not_pass_for_one_that_the_game_no_longer_has()
    {
        using var game = new HeadlessHost(folder: _data);
        var mug = AssetStore.Current.Catalogue.Find("Common/Items/Pots4")!.Guid;
        // The save now names a piece by a guid that stands for none. As Views.json is lost, the
        // piece might have been in there, so the start must fail rather than drop it.
        SafeFile.Write(Profile, File.ReadAllText(Profile).Replace(mug, "0123456789abcdef0123456789abcdef"));
        Damage(game, "Expeditions/P_001PE/Views.json", isHalf: false);

        Assert.Throws<PlatformException>(() => GameProgram.Start());
    }

    [Theory]
    [InlineData("Expeditions/P_001PE/Views.json", false)]
    [InlineData("Locations/P_001PE_Map.json", true)]
    [InlineData("Demo/Views.json", true)]
    public void Without_what_is_only_needed_elsewhere_the_player_can_play(string file, bool isHalf)
    {
        using var game = new HeadlessHost(folder: _data);
        Damage(game, file, isHalf);
        GameProgram.Start();
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState");
    }

    /// <summary>
    /// The save was left in P_002MM. Start doesn't throw here, the question comes some frames
    /// later, and its single button offers no way that costs the player anything.
    /// </summary>
    [Fact]
    public void An_island_without_its_things_is_closed_and_nobody_is_asked_to_give_up_what_they_have()
    {
        using var game = new HeadlessHost(folder: _data);
        Damage(game, "Expeditions/P_002MM/Content.json", isHalf: false);
        GameProgram.Start();
        game.Until(() => game.Services.Question is not null);
        Assert.Equal(["Sail elsewhere"], game.Services.Question!.Buttons);
    }

    [Fact]
    public void The_way_on_from_a_closed_island_lies_behind_the_loading_screen()
    {
        using var game = new HeadlessHost(folder: _data);
        Damage(game, "Expeditions/P_002MM/Content.json", isHalf: false);
        GameProgram.Start();
        game.Until(() => game.Services.Question is not null);
        game.Seconds(1);
        game.Services.Answer(0);
        game.Until(() => LoadedScenes.Current.Find<Map>() is not null);
        Assert.NotEqual("", game.Find("InitialLoadingScreen/Foot/Hint/Text").Get<Label>()!.Text);
        // One frame at a time, since a longer step could pass over a frame without the loading
        // screen.
        while (!StartedGames.IsInPlace())
        {
            Assert.NotNull(game.TryFind("InitialLoadingScreen"));
            game.Frames(1);
        }
    }

    private void Damage(HeadlessHost game, string file, bool isHalf)
    {
        game.ExpectError(Path.GetFileNameWithoutExtension(file));
        var whole = File.ReadAllText(Path.Combine(ContentFolder.Path, file));
        // Half a file goes under its own path: of 101 letters, 50 remain. For a lost one, a list
        // is written that names a file which this folder doesn't hold.
        SafeFile.Write(Path.Combine(_content, isHalf ? file : "files.txt"), isHalf ? whole[..(whole.Length / 2)] : file);
        AssetStore.Current.AddFolder(_content);
    }
}
