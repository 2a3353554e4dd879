using Core.Common;

namespace Core.PlayerProfile;

/// <summary>
/// The files in which the game is saved: the last state, and an earlier one for the day on which a disk, or a program that
/// copies files, has damaged the last.
/// </summary>
public sealed class SavedStates
{
    public const string LAST = Constants.PROFILE_FILE_NAME;
    public const string EARLIER = "EarlierProfile.json";

    [Inject]
    private ProfileReader Reader { get; set; } = null!;

    /// <summary>
    /// Finds the state from which the game goes on: the last one, or the earlier one where only that is whole or can be read at all.
    /// </summary>
    /// <param name="damaged">The files of which something is lost, or all.</param>
    public SavedState Choose(out IReadOnlyList<SavedState> damaged)
    {
        var last = Read(LAST);
        SavedState[] states = last.IsWhole ? [last] : [last, Read(EARLIER)];
        damaged = [.. states.Where(state => state.Damage is not null)];
        return states.OrderByDescending(state => state.IsWhole).ThenByDescending(state => state.Profile is not null).First();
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
            return new SavedState(file)
            {
                Profile = Reader.Read(text, out var leftOut, out var isWhole),
                IsWhole = isWhole,
                Damage = !isWhole ? "its checksum doesn't fit"
                    : leftOut.Count > 0 ? $"parts of it are unknown: {string.Join(", ", leftOut)}"
                    : null,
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
