using System.Text.RegularExpressions;
using Core.JsonCore;

namespace Core.PlayerProfile;

/// <summary>Turns the text of a profile of any version into a profile of this one.</summary>
public sealed partial class ProfileReader
{
    [Inject]
    private ProfileJsonMigration JsonMigration { get; set; } = null!;

    [Inject]
    private ProfileDataMigration DataMigration { get; set; } = null!;

    /// <summary>Reads the text, or what can be read of it. Throws when that is nothing.</summary>
    /// <param name="text">The text.</param>
    /// <param name="leftOut">Where something stood that is damaged, or that this version doesn't know.</param>
    public Profile Read(string text, out HashSet<string> leftOut)
    {
        // Between two values, the zeros that a disk leaves pass for blanks.
        var places = leftOut = text.Contains('\0') ? ["what the disk has lost"] : [];
        void Note(string place) => places.Add(place);

        Json.LeftOut += Note;
        try
        {
            return DataMigration.Migrate(Deserialize(JsonMigration.Migrate(text)));
        }
        finally
        {
            Json.LeftOut -= Note;
        }
    }

    // The game writes neither null for a member nor zeros, which a disk leaves where it has lost a part of the file.
    [GeneratedRegex(@":\s*null|\0")]
    private static partial Regex NeverWritten();

    private static Profile Deserialize(string text)
    {
        try
        {
            return NeverWritten().IsMatch(text) ? DamagedJson.Read<Profile>(text) : Json.Deserialize<Profile>(text)!;
        }
        catch (Exception error)
        {
            Log.Warning($"[ProfileReader] The profile is damaged: {error.Message}");
            return DamagedJson.Read<Profile>(text);
        }
    }
}
