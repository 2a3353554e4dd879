using Core.Common;
using Core.Localization;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Platform;
using Game.Location;
using Game.Merge.Configs;

namespace Game;

/// <summary>
/// Keeps the game from beginning with files missing or damaged that it needs from the start: it would take what the player
/// has for pieces that it no longer knows, and save what is left.
/// </summary>
internal static class WholeContent
{
    private const string English = "A file of the game is missing or damaged: {0}. Please install the game anew. Your saved game is untouched.";

    // What only developers use, and sounds, without which one can play.
    private static readonly string[] s_dispensable = ["Admin/", "Demo/", "sounds/"];

    /// <summary>Throws a <see cref="PlatformException"/> that says what the player can do.</summary>
    public static void Demand()
    {
        if (AssetStore.Current.Catalogue.LostFiles is { Count: > 0 } lost
            && (FindNeeded(lost) ?? (HasUnknownPieces() ? lost.First() : null)) is { } file)
        {
            throw new PlatformException(string.Format(GetText(), $"content/{file}"));
        }
    }

    // What only one place has is needed there, but for its board: that one says which pieces there are.
    private static string? FindNeeded(IEnumerable<string> files)
    {
        var places = (AssetStore.Current.LoadNow<LocationConfigMap>(LocationConfigMap.Address)?.GetAllLocations() ?? [])
            .OfType<MergeExpeditionConfig>().Where(place => place.MergeBoard is not null).ToList();
        return files.FirstOrDefault(file => !s_dispensable.Any(file.StartsWith) && !places.Exists(place => place.Owns(file)));
    }

    // Pieces that only one place has may lie in a file of its own.
    private static bool HasUnknownPieces()
    {
        if (Persistence.LoadUnsafe(Constants.PROFILE_FILE_NAME) is not { } saved)
        {
            return false;
        }

        using var services = new Container();
        services.Add<ProfileJsonMigration>();
        services.Add<ProfileDataMigration>();
        services.Create<ProfileReader>().Read(saved, out var leftOut);
        return leftOut.Count > 0;
    }

    private static string GetText()
    {
        var texts = new Dictionary<string, string>();
        if (AssetStore.Current.LoadNow<LocalizationConfig>(LocalizationConfig.Address)?.Load(Language.Get()) is { Error: null, Result: var text })
        {
            TextFile.Read(text, texts);
        }

        return texts.GetValueOrDefault("content.lost", English);
    }
}
