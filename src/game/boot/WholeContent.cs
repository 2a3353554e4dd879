using Core.Common;
using Core.Localization;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Platform;
using Game.Location;
using Game.Merge.Configs;

namespace Game;

/// <summary>
/// Keeps the game from being played with files missing or damaged that it needs everywhere: it would take what the player has for
/// pieces that it no longer knows, and save what is left.
/// </summary>
internal static class WholeContent
{
    /// <summary>Throws a <see cref="PlatformException"/> that says what the player can do.</summary>
    public static void Demand()
    {
        if ((FindLost() ?? FindLostPieces()) is { } file)
        {
            throw new PlatformException(Describe(file));
        }
    }

    /// <summary>A lost file without which nobody can play, wherever they are.</summary>
    public static string? FindLost()
    {
        if (!LostFiles.All.Any())
        {
            return null;
        }

        // What only one place has is needed there, but for its board: that one says which pieces there are.
        var places = (AssetStore.Current.LoadNow<LocationConfigMap>(LocationConfigMap.Address)?.GetAllLocations() ?? [])
            .OfType<MergeExpeditionConfig>().Where(place => place.MergeBoard is not null).ToList();
        return LostFiles.All.FirstOrDefault(file =>
            LostFiles.FindUsers(file) is not [_, ..] users || !users.All(user => places.Exists(place => place.Owns(user))));
    }

    /// <summary>What the player reads about a lost file.</summary>
    public static string Describe(string file) => string.Format(
        Say("content.lost", "A file of the game is missing or damaged: {0}. Please install the game anew. Your saved game is untouched."),
        $"content/{file}");

    /// <summary>A text in the player's language, or in English if the texts themselves are lost.</summary>
    public static string Say(string key, string english)
    {
        var texts = new Dictionary<string, string>();
        if (AssetStore.Current.LoadNow<LocalizationConfig>(LocalizationConfig.Address)?.Load(Language.Get()) is { Error: null, Result: var text })
        {
            TextFile.Read(text, texts);
        }

        return texts.GetValueOrDefault(key, english);
    }

    // Pieces that only one place has may lie in a file of its own.
    private static string? FindLostPieces() =>
        LostFiles.All.FirstOrDefault(file => file.EndsWith(".json")) is { } file && HasUnknownPieces() ? file : null;

    private static bool HasUnknownPieces()
    {
        try
        {
            if ((Persistence.LoadUnsafe(SavedStates.LAST) ?? Persistence.LoadUnsafe(SavedStates.EARLIER)) is not { } saved)
            {
                return false;
            }

            using var services = new Container();
            services.Add<ProfileJsonMigration>();
            services.Add<ProfileDataMigration>();
            services.Create<ProfileReader>().Read(saved, out var leftOut);
            return leftOut.Count > 0;
        }
        catch (Exception error)
        {
            // A new game would begin in its place, and need more files than the old one.
            Log.Warning($"The saved game can't be read, and a file of the game is lost: {error.Message}");
            return true;
        }
    }
}
