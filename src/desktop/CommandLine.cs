using System.Globalization;
using Engine.Files;
using Engine.Platform;
using Game;

/// <summary>What the program was asked to do when it was started.</summary>
internal sealed record CommandLine
{
    public const string Help = """
        Lantern Isles
          --data FOLDER       keep the saved game and everything else in this folder
          --size WIDTHxHEIGHT size of the window
          --opengl            draw with OpenGL even where no graphics card does the work
          --frames N          end after N frames
          --screenshot FILE   save the last of these frames as a picture
          --scene ADDRESS     begin with this scene
          --admin             show the developer menus
          --check-content     look for faults in the content, without a window
        """;

    private const string Name = "LanternIsles";

    /// <summary>The window and what lies around it.</summary>
    public HostOptions Host { get; private init; } = new()
    {
        Title = "Lantern Isles",
        Icon = "ui/app_icon",
        Folder = DataFolder.OfPlayer(PlayersFolder),
    };

    /// <summary>The scene to begin with.</summary>
    public string Scene { get; private init; } = StartupScene.Address;

    /// <summary>Whether the developer menus are there.</summary>
    public bool IsAdmin { get; private init; }

    /// <summary>Whether to look through the content instead of playing.</summary>
    public bool ChecksContent { get; private init; }

    // Whoever works on the game has saved games of their own to lose.
#if DEBUG
    private static string PlayersFolder => Name + "-debug";
#else
    private static string PlayersFolder => Name;
#endif

    /// <summary>Reads the arguments; a <see cref="FormatException"/> says what is wrong with them.</summary>
    public static CommandLine Read(IReadOnlyList<string> arguments)
    {
        var result = new CommandLine();
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var option))
        {
            result = option switch
            {
                "--data" => result with { Host = result.Host with { Folder = Path.GetFullPath(Value()) } },
                "--size" => result with { Host = WithSize(result.Host, Value()) },
                "--opengl" => result with { Host = result.Host with { UsesOpenGl = true } },
                "--frames" => result with { Host = result.Host with { Frames = Number(Value()) } },
                "--screenshot" => result with { Host = result.Host with { Screenshot = Path.GetFullPath(Value()) } },
                "--scene" => result with { Scene = Value() },
                "--admin" => result with { IsAdmin = true, Host = result.Host with { TakesText = true } },
                "--check-content" => result with { ChecksContent = true },
                _ => throw new FormatException($"There is no option '{option}'."),
            };

            string Value() => rest.TryDequeue(out var value) ? value : throw new FormatException($"{option} lacks its value.");
        }

        return result;
    }

    private static HostOptions WithSize(HostOptions host, string value) =>
        value.Split('x') is [var width, var height]
            ? host with { Width = Number(width), Height = Number(height) }
            : throw new FormatException($"'{value}' is no size such as 1600x900.");

    private static int Number(string value) =>
        int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0
            ? number
            : throw new FormatException($"'{value}' is no whole number above 0.");
}
