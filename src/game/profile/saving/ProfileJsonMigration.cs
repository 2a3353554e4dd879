using Core.JsonCore;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Core.PlayerProfile;

/// <summary>Brings the document of an older version into the form that this one reads.</summary>
public sealed class ProfileJsonMigration
{
    /// <summary>What each version changed in the saved form, oldest first. Say in one line why.</summary>
    private readonly List<(Version Version, Func<JObject, JObject> Migrate)> _migrations = [];

    public string Migrate(string text)
    {
        Log.Info("[Migration] Json Migration Started");
        if (Version.TryParse(ReadVersion(text), out var version))
        {
            foreach (var step in _migrations.Where(step => step.Version > version))
            {
                Log.Info($"[Migration] Json Migration: Migrate for {step.Version}");
                text = step.Migrate((JObject)Json.Deserialize(text)!).ToString(Formatting.None);
            }
        }

        Log.Info("[Migration] Json Migration Complete");
        return text;
    }

    // It stands near the beginning, so most of the text needn't be looked at.
    private static string? ReadVersion(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        for (reader.Read(); reader.Read() && reader.TokenType == JsonToken.PropertyName; reader.Skip())
        {
            if ((string)reader.Value! == "CurrentVersion")
            {
                reader.Read();
                return reader.Value as string;
            }
        }

        throw new FormatException("[Migration] Json Migration: CurrentVersion does NOT exist");
    }
}
