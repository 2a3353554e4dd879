using Core.PlayerProfile;
using Driver;

/// <summary>Ends games as if they had been killed.</summary>
internal static class KilledGames
{
    /// <summary>Leaves in the folder what was on the disk at this moment, whatever the game does while it ends.</summary>
    public static void Kill(this HeadlessHost game, string folder)
    {
        // The hours of a test are too short for the disk: what the game has begun to save counts as saved.
        for (var i = 0; i < 2; i++)
        {
            Get<ProfileManager>().Dispose();
            game.Frames(1);
        }

        var files = Directory.GetFiles(folder, "*.json").ToDictionary(file => file, File.ReadAllBytes);
        game.Dispose();
        foreach (var (file, content) in files)
        {
            File.WriteAllBytes(file, content);
        }
    }
}
