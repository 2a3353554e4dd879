using Driver;
using Engine.Assets;
using Engine.Files;
using Engine.Platform;
using Game;
using Newtonsoft.Json.Linq;

/// <summary>
/// The real game begins with a saved one, after a disk, a download or a copy has done something to its files. Whatever the player
/// is told, they keep all that they have.
/// </summary>
public sealed class LostFilesTests : IDisposable
{
    private const string Gone = "gone";
    private const string Half = "half";
    private const string Zeros = "zeros";
    private const string Quotes = "quotes";
    private const string Plays = "The player can play.";

    /// <summary>Files that nobody misses in the marsh, with what has become of them.</summary>
    private static readonly (string Path, string Damage)[] s_dispensable =
    [
        // Needed in another place.
        ("Expeditions/P_001PE/Views.json", Gone),
        ("Locations/P_001PE_Map.json", Half),
        ("pictures/map/objects/tide_pool.svg", Gone),

        // Needed by nobody who plays: English serves in the place of other languages.
        ("texts/de.txt", Gone),
        ("texts/ar.txt", Zeros),
        ("sounds/harvest_grass.json", Half),
        ("Demo/Thing.json", Half),
        ("pictures/map/objects/rock_small.svg", Gone),

        // Written by others than the build: some systems do so for each file on foreign disks.
        ("Common/._Items.json", Zeros),
    ];

    private readonly InstalledGame _game = new();
    private readonly string _data = Directory.CreateTempSubdirectory("lost-files-").FullName;

    public LostFilesTests() => File.Copy(Path.Combine(AppContext.BaseDirectory, "profile/MidstOfStory.json"), Profile);

    /// <summary>
    /// A file, what has become of it, the player's language, and what they are told, with the buttons below it. The player was last
    /// in the marsh, P_002MM.
    /// </summary>
    public static TheoryData<string, string, string, string> Rows { get; } = new()
    {
        // Needed everywhere.
        { "files.txt", Gone, "en", Missing("files.txt") },
        { "files.txt", Half, "en", Missing("files.txt") },
        { "Common/Items.json", Half, "de", "Eine Datei des Spiels fehlt oder ist beschädigt: content/Common/Items.json. Bitte installiere das Spiel neu. Dein Spielstand ist unberührt." },
        { "Common/Configs/LocationConfigMap.json", Gone, "en", Missing("Common/Configs/LocationConfigMap.json") },
        { "Common/Configs/LocalizationConfig.json", Half, "de", Missing("Common/Configs/LocalizationConfig.json") },
        { "Locations/P_001PE_Board.json", Half, "en", Missing("Locations/P_001PE_Board.json") },
        { "Common/Configs/LocationConfigMap.json", Quotes, "en", Missing("Common/Configs/LocationConfigMap.json") },
        { "pictures/pictures.json", "", "en", Missing("pictures/pictures.json") },
        { "texts/en.txt", Half, "en", Missing("texts/en.txt") },
        { "models/moth.gltf", Half, "en", Missing("models/moth.gltf") },
        { "pictures/items/coin.svg", Gone, "en", Missing("pictures/items/coin.svg") },
        { "pictures/map/fog/puff_1.svg", Gone, "en", Missing("pictures/map/fog/puff_1.svg") },
        { "pictures/items/coin.svg", Zeros, "en", Missing("pictures/items/coin.svg") + " [Quit]" },
        { "pictures/ui/backdrop.svg", Zeros, "en", Missing("pictures/ui/backdrop.svg") + " [Quit]" },
        { "texts/en.txt", Zeros, "en", Missing("texts/en.txt") + " [Quit]" },

        // Needed in one place.
        { "Expeditions/P_002MM/Content.json", Gone, "en", Missing("Expeditions/P_002MM/Content.json") + " [Sail elsewhere]" },
        { "pictures/map/objects/willow_2.svg", Gone, "en", Missing("pictures/map/objects/willow_2.svg") + " [Sail elsewhere]" },
        { "pictures/map/objects/willow_2.svg", Zeros, "en", Missing("pictures/map/objects/willow_2.svg") + " [Sail elsewhere]" },
        { "Locations/P_002MM_Map.json", Quotes, "en", Missing("Locations/P_002MM_Map.json") + " [Sail elsewhere]" },
        { "texts/moonmoth_marsh/en.txt", Half, "en", Missing("texts/moonmoth_marsh/en.txt") + " [Sail elsewhere]" },
        { "texts/moonmoth_marsh/en.txt", Zeros, "en", Missing("texts/moonmoth_marsh/en.txt") + " [Sail elsewhere]" },
    };

    private string Profile => Path.Combine(_data, "Profile.json");

    /// <summary>What the process does: it begins to play, and says what the player reads first.</summary>
    public static int Begin(string data, string language)
    {
        using var game = new HeadlessHost(folder: data);
        game.Services.SystemLanguage = language;

        // The log is no concern of the player.
        game.ExpectError("");
        Log.Error("The game begins.");
        try
        {
            GameProgram.Start();
            game.Until(() => game.Services.Question is not null || StartedGames.IsInPlace(), 30);
            game.Seconds(1);
            Console.Write(game.Services.Question is { } question ? $"{question.Message} [{string.Join("] [", question.Buttons)}]" : Plays);
        }
        catch (PlatformException end)
        {
            Console.Write(end.Message);
        }

        return 0;
    }

    public void Dispose()
    {
        _game.Dispose();
        Directory.Delete(_data, recursive: true);
    }

    [Theory]
    [MemberData(nameof(Rows))]
    public void A_player_is_told_what_helps_and_keeps_what_they_have(string file, string damage, string language, string told)
    {
        var belongings = FindBelongings();
        Damage(_game.Find(file), damage);

        Assert.Equal(told, _game.Run(Program.Begin, _data, language));
        Assert.Equal(belongings, FindBelongings());
    }

    [Theory]
    [InlineData("de")]
    [InlineData("ar")]
    public void A_player_hears_nothing_of_files_that_they_can_do_without(string language)
    {
        var belongings = FindBelongings();
        foreach (var (path, damage) in s_dispensable)
        {
            Damage(_game.Find(path), damage);
        }

        Assert.Equal(Plays, _game.Run(Program.Begin, _data, language));
        Assert.Equal(belongings, FindBelongings());
    }

    [Theory]
    [InlineData("Expeditions/P_001PE/Views.json", true)]
    [InlineData("sounds/harvest_grass.json", false)]
    public void A_piece_that_may_lie_in_a_lost_file_does_not_pass_for_one_that_the_game_no_longer_has(string file, bool mayHoldIt)
    {
        var mug = AssetStore.OfProgram(typeof(GameProgram).Assembly).Catalogue.Find("Common/Items/Pots4")!.Guid;
        SafeFile.Write(Profile, File.ReadAllText(Profile).Replace(mug, "0123456789abcdef0123456789abcdef"));
        Damage(_game.Find(file), Gone);

        Assert.Equal(mayHoldIt ? Missing(file) : Plays, _game.Run(Program.Begin, _data, "en"));
    }

    [Fact]
    public void No_new_game_begins_in_the_place_of_one_that_can_not_be_read_while_a_file_is_lost()
    {
        Damage(Profile, Half);
        var half = File.ReadAllText(Profile);
        Damage(_game.Find("Expeditions/P_001PE/Views.json"), Gone);

        Assert.Equal(Missing("Expeditions/P_001PE/Views.json"), _game.Run(Program.Begin, _data, "en"));
        Assert.Equal(half, File.ReadAllText(Profile));
    }

    private static string Missing(string file) =>
        $"A file of the game is missing or damaged: content/{file}. Please install the game anew. Your saved game is untouched.";

    private static void Damage(string path, string damage)
    {
        switch (damage)
        {
            case Gone:
                File.Delete(path);
                break;
            case Half:
                SafeFile.Write(path, File.ReadAllText(path)[..((int)new FileInfo(path).Length / 2)]);
                break;
            case Zeros:
                // As many as there were letters.
                SafeFile.Write(path, new string('\0', File.Exists(path) ? (int)new FileInfo(path).Length : 4));
                break;
            case Quotes:
                SafeFile.Write(path, File.ReadAllText(path).Replace('"', '?'));
                break;
            default:
                SafeFile.Write(path, damage);
                break;
        }
    }

    /// <summary>What the player has, on boards and maps, too.</summary>
    private string FindBelongings()
    {
        var saved = JObject.Parse(File.ReadAllText(Profile));
        return string.Join('\n', new[] { "ItemProfile", "MergeRecord", "RemovedEntities", "AddedEntities" }.SelectMany(name => saved.SelectTokens("Records.." + name)));
    }
}
