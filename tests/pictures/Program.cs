/*
 * Reads the arguments, then runs the picture groups one after another, each only if its name
 * matches the wanted part. Groups with a class of their own come first and start their own games.
 * If a whole group was asked for by name, the program ends there. Otherwise it goes through
 * Screens.All once per edition and through Motions.All in one more game. In these last two loops
 * every step is played, even if its picture isn't wanted, because the next step begins where it
 * ends.
 */
using Core.Localization;
using Driver;
using Game;
using Game.Demo;

// Plays the game without a window and saves a picture of each screen, in the sizes and languages that differ most, and
// a strip of pictures of each motion. Arguments: the folder, a part of the name, one size and language as 2560x1080_EN.
var folder = Path.GetFullPath(args.FirstOrDefault() ?? "pictures");
var wanted = args.ElementAtOrDefault(1) ?? "";
(int Width, int Height, Locale Locale)[] editions =
[
    (1600, 900, Locale.EN),
    (1024, 768, Locale.EN),
    (1600, 900, Locale.DE),
    (1600, 900, Locale.AR),
];
// Splitting 2560x1080_EN at x and _ gives 2560, 1080 and EN, which replace the whole list. An
// argument with any other number of pieces leaves the four editions as they are; a size that isn't
// a number makes Parse throw.
if (args.ElementAtOrDefault(2)?.Split('x', '_') is [var wide, var high, var language])
{
    editions = [(int.Parse(wide), int.Parse(high), Enum.Parse<Locale>(language))];
}

Directory.CreateDirectory(folder);
if (IsWanted("cover"))
{
    Cover.Save(folder);
}

if (IsWanted("island"))
{
    Islands.Save(folder);
}

if (IsWanted("demo"))
{
    // The demo has no language, so the four editions shrink to two sizes, 1600x900 and 1024x768.
    foreach (var (width, height) in editions.Select(edition => (edition.Width, edition.Height)).Distinct())
    {
        using var game = new HeadlessHost(() => GameProgram.Start(DemoScene.Address), width: width, height: height);
        game.Seconds(1);
        game.SavePicture(Path.Combine(folder, $"demo_{width}x{height}.png"));
    }
}

if (IsWanted("moment"))
{
    Moments.Save(folder);
}

// A longer name such as people_at_wood isn't part of "people", so the second test lets it in; the
// methods then choose the single strip.
if (IsWanted("people") || wanted.StartsWith("people", StringComparison.Ordinal))
{
    People.Save(folder, IsWanted);
    People.SaveLife(folder, IsWanted);
}

if (IsWanted("givers"))
{
    Givers.Save(folder);
}

if (IsWanted("quest"))
{
    StoryPictures.Save(folder, Locale.EN);
    StoryPictures.Save(folder, Locale.AR);
}

if (IsWanted("workshop"))
{
    foreach (var (width, height, locale) in editions)
    {
        Workshops.Save(folder, width, height, locale);
        Workshops.SaveCrowded(folder, width, height, locale);
    }
}

if (IsWanted("lessons"))
{
    foreach (var (width, height, locale) in editions)
    {
        Lessons.Save(folder, width, height, locale);
    }
}

if (IsWanted("cards"))
{
    foreach (var (width, height, locale) in editions)
    {
        Orders.SaveCards(folder, width, height, locale);
    }
}

if (IsWanted("orders"))
{
    Orders.Save(folder, Locale.EN);
    Orders.Save(folder, Locale.AR, 1024, 768);
}

if (IsWanted("developer"))
{
    DeveloperPages.Save(folder, 1600, 900);
    DeveloperPages.Save(folder, 1024, 768);
}

if (IsWanted("bank"))
{
    foreach (var (width, height, locale) in editions)
    {
        BankScreens.Save(folder, width, height, locale);
        CrowdedShop.Save(folder, width, height, locale);
    }
}

if (IsWanted("daily"))
{
    DailyTasks.SaveMotions(folder);
    foreach (var (width, height, locale) in editions)
    {
        DailyTasks.Save(folder, width, height, locale);
    }
}

// Only full group names end here. A mere part, such as "work", goes on to the screens and motions,
// where it may match more. A new group needs its name in this list too, or the screens are played
// after it.
if (wanted is "cover" or "demo" or "daily" or "bank" or "moment" or "developer" or "orders" or "cards" or "island" or "givers" or "quest" or "workshop" or "lessons" || wanted.StartsWith("people", StringComparison.Ordinal))
{
    return;
}

foreach (var (width, height, locale) in editions)
{
    using var game = new HeadlessHost(Start, width: width, height: height);
    foreach (var screen in Screens.All)
    {
        // Opened even when not wanted: the next screen's way starts here, and Open also checks the
        // texts.
        screen.Open(game);
        if (IsWanted(screen.Name))
        {
            game.SavePicture(Path.Combine(folder, $"{screen.Name}_{width}x{height}_{locale}.png"));
        }
    }

    void Start()
    {
        Language.Set(locale);
        Story.StartWithout();
    }
}

// One game for all motions, in the host's default size.
using (var game = new HeadlessHost(Story.StartWithout))
{
    foreach (var (name, part, pictures, start) in Motions.All)
    {
        Motions.PutPointerAway();
        start(game);
        if (IsWanted(name))
        {
            Strip.Save(game, Path.Combine(folder, name + ".png"), part, pictures);
        }
        else
        {
            // The next motion begins where this one ends.
            game.Seconds(2);
        }
    }
}

Console.WriteLine($"The pictures lie in {folder}");

// The wanted text has to lie within the name, not the other way round: "board" matches
// merge_board, but "merge_board_2" doesn't.
bool IsWanted(string name) => name.Contains(wanted, StringComparison.OrdinalIgnoreCase);
