using Core.Localization;
using Driver;
using Game;

// Plays the game without a window and saves a picture of each screen, in the sizes and languages that differ most.
var folder = Path.GetFullPath(args.FirstOrDefault() ?? "pictures");
var wanted = args.ElementAtOrDefault(1) ?? "";
(int Width, int Height, Locale Locale)[] editions =
[
    (1600, 900, Locale.EN),
    (1024, 768, Locale.EN),
    (1600, 900, Locale.DE),
    (1600, 900, Locale.AR),
];

Directory.CreateDirectory(folder);
foreach (var (width, height, locale) in editions)
{
    using var game = new HeadlessHost(Start, width: width, height: height);
    foreach (var (name, show) in Screens.All)
    {
        show(game);
        if (name.Contains(wanted, StringComparison.OrdinalIgnoreCase))
        {
            game.SavePicture(Path.Combine(folder, $"{name}_{width}x{height}_{locale}.png"));
        }
    }

    void Start()
    {
        Language.Set(locale);
        GameProgram.Start();
    }
}

Console.WriteLine($"The pictures lie in {folder}");
