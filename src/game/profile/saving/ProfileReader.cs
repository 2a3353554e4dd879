using Core.JsonCore;

namespace Core.PlayerProfile;

/// <summary>Turns the text of a profile of any version into a profile of this one.</summary>
public sealed class ProfileReader
{
    [Inject]
    private ProfileJsonMigration JsonMigration { get; set; } = null!;

    [Inject]
    private ProfileDataMigration DataMigration { get; set; } = null!;

    /// <inheritdoc cref="Read(string, out HashSet{string}, out bool)"/>
    public Profile Read(string text, out HashSet<string> leftOut) => Read(text, out leftOut, out _);

    /// <summary>Reads the text, or what can be read of it. Throws when that is nothing.</summary>
    /// <param name="text">The text.</param>
    /// <param name="leftOut">Where something stood that is damaged, or that this version doesn't know.</param>
    /// <param name="isWhole">
    /// Whether it is as somebody has written it. A text without a checksum is: it comes from an older version, or from whoever has
    /// changed it on purpose.
    /// </param>
    public Profile Read(string text, out HashSet<string> leftOut, out bool isWhole)
    {
        var checksum = Checksum.Remove(ref text);
        isWhole = checksum != false;
        var places = leftOut = [];
        void Note(string place) => places.Add(place);

        Json.LeftOut += Note;
        try
        {
            return DataMigration.Migrate(Deserialize(JsonMigration.Migrate(text), isOurs: checksum == true));
        }
        finally
        {
            Json.LeftOut -= Note;
        }
    }

    // What the game itself has written needs no second look, unless another version did.
    private static Profile Deserialize(string text, bool isOurs)
    {
        try
        {
            return isOurs ? Json.Deserialize<Profile>(text)! : DamagedJson.Read<Profile>(text);
        }
        catch (Exception error) when (isOurs)
        {
            Log.Warning($"[ProfileReader] Parts of the profile are unknown: {error.Message}");
            return DamagedJson.Read<Profile>(text);
        }
    }
}
