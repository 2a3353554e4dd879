/*
 * Starts a game with the admin flag set, opens the developer menu with F1 and writes one picture
 * for each tab. The tabs are read from the menu itself, so a new one is included with no change
 * here. The flag is static and outlives the game, which is why it is set before the host starts
 * and cleared at the end.
 */
using Core.Common;
using Driver;
using Engine.Input;
using Engine.Platform;

/// <summary>The pages and tools for those who work on the game, which players never see.</summary>
internal static class DeveloperPages
{
    public static void Save(string folder, int width, int height)
    {
        Constants.Admin = true;
        using var game = new HeadlessHost(Story.StartWithout, width: width, height: height);
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState");
        game.Until(() => game.TryFind("InitialLoadingScreen") is null);
        game.Seconds(1);
        Save("tools");
        game.Press(Key.F1);
        // The names are copied into an array first, so the taps may change the menu while the loop
        // runs.
        foreach (var page in game.Find("DeveloperMenu/Pages/Content").Transform.Children.Select(tab => tab.SceneObject.Name).ToArray())
        {
            if (game.CanTap("DeveloperMenu/Pages/" + page))
            {
                game.Tap("DeveloperMenu/Pages/" + page);
            }
            else
            {
                Console.WriteLine($"{page} is out of sight");
            }

            game.Seconds(0.3);
            // Makes a plain file name of the tab's name: "!Quest Log" would become page_quest_log.
            Save("page_" + page.TrimStart('!').Replace(' ', '_').ToLowerInvariant());
        }

        Constants.Admin = false;

        void Save(string name) => game.SavePicture(Path.Combine(folder, $"developer_{name}_{width}x{height}.png"));
    }
}
