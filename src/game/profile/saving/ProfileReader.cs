using Core.JsonCore;

namespace Core.PlayerProfile;

/// <summary>Turns the text of a profile of any version into a profile of this one.</summary>
public sealed class ProfileReader
{
    [Inject]
    private ProfileJsonMigration JsonMigration { get; set; } = null!;

    [Inject]
    private ProfileDataMigration DataMigration { get; set; } = null!;

    /// <summary>Reads the text, or throws.</summary>
    /// <param name="text">The text.</param>
    /// <param name="leftOut">Where something stood that this version doesn't know.</param>
    public Profile Read(string text, out List<string> leftOut)
    {
        var places = leftOut = [];
        void Note(string place) => places.Add(place);

        Json.LeftOut += Note;
        try
        {
            return DataMigration.Migrate(Json.Deserialize<Profile>(JsonMigration.Migrate(text))!);
        }
        finally
        {
            Json.LeftOut -= Note;
        }
    }
}
