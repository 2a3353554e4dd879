using Core.Common;
using Core.JsonCore;
using Newtonsoft.Json.Linq;

namespace Core.PlayerProfile;

/// <summary>
/// The files in which the game is saved: the last state, and an earlier one for the day on which a disk, or a program that
/// copies files, has damaged the last.
/// </summary>
public sealed class SavedStates
{
    public const string LAST = Constants.PROFILE_FILE_NAME;
    public const string EARLIER = "EarlierProfile.json";

    // As many values as one thing has: the game may no longer know it. Nobody loses minutes of play for that.
    private const int Trifle = 5;

    [Inject]
    private ProfileReader Reader { get; set; } = null!;

    /// <summary>
    /// Finds the state from which the game goes on: the last one, unless damage has cost clearly more of it than of the earlier one.
    /// </summary>
    /// <param name="damaged">The files of which something is lost, or all.</param>
    public SavedState Choose(out IReadOnlyList<SavedState> damaged)
    {
        var last = Read(LAST);
        if (last is { Profile: not null, Damage: null })
        {
            damaged = [];
            return last;
        }

        var earlier = Read(EARLIER);
        damaged = [.. new[] { last, earlier }.Where(state => state.Damage is not null)];

        // What only another version knows is missing from both. The last minutes may have brought more of it, but hardly as much again.
        return last.Lost > (2 * earlier.Lost) + Trifle ? earlier : last;
    }

    // Whatever has another name now is still there. Where there are zeros, nobody knows how many values stood there.
    private static int CountLost(string text, Profile profile)
    {
        var kept = CountValues(Json.Serialize(profile));
        return text.Count(letter => letter == '\0')
            + CountValues(text).Sum(value => Math.Max(0, value.Value - kept.GetValueOrDefault(value.Key)));
    }

    private static Dictionary<string, int> CountValues(string text)
    {
        var records = (JObject)((JObject)Json.Deserialize(text)!)["Records"]!;
        return records.Descendants().OfType<JValue>()
            .Where(value => value.Value is not (null or ""))
            .CountBy(value => $"{value.Value}")
            .ToDictionary();
    }

    private SavedState Read(string file)
    {
        // A disk that refuses for a moment has lost nothing: that ends the start, and nothing takes the file's place.
        if (Persistence.LoadUnsafe(file) is not { } text)
        {
            return new SavedState(file);
        }

        try
        {
            var profile = Reader.Read(text, out var leftOut);
            return leftOut.Count == 0 ? new SavedState(file) { Profile = profile, Lost = 0 } : new SavedState(file)
            {
                Profile = profile,
                Damage = $"parts of it are unknown: {string.Join(", ", leftOut)}",
                Lost = CountLost(text, profile),
            };
        }
        catch (ForceWipeProgressException wipe)
        {
            Log.Exception(wipe);
            return new SavedState(file) { Wipe = wipe };
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[SavedStates] The profile can't be read from {file}: {error.Message}");
            return new SavedState(file) { Damage = "it can't be read" };
        }
    }
}
