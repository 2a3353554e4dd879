using Newtonsoft.Json.Linq;

namespace Core.PlayerProfile;

/// <summary>Brings the document of an older version into the form that this one reads.</summary>
public sealed class ProfileJsonMigration
{
    /// <summary>What each version changed in the saved form, oldest first. Say in one line why.</summary>
    private readonly List<(Version Version, Func<JObject, JObject> Migrate)> _migrations = [];

    public JObject Migrate(JObject document)
    {
        Log.Info("[Migration] Json Migration Started");
        var saved = document["CurrentVersion"]
            ?? throw new FormatException("[Migration] Json Migration: CurrentVersion does NOT exist");
        if (Version.TryParse((string?)saved, out var version))
        {
            foreach (var step in _migrations.Where(step => step.Version > version))
            {
                Log.Info($"[Migration] Json Migration: Migrate for {step.Version}");
                document = step.Migrate(document);
            }
        }

        Log.Info("[Migration] Json Migration Complete");
        return document;
    }
}
