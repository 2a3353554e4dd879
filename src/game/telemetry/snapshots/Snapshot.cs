using System.Text;
using Newtonsoft.Json;

namespace Core.SnapshotSaviour;

/// <summary>A saved game that somebody keeps on the server.</summary>
public sealed class Snapshot
{
    [JsonProperty("id")]
    public string Id { get; init; } = "";

    [JsonProperty("name")]
    public string Name { get; init; } = "";

    /// <summary>The game's version when it was saved.</summary>
    [JsonProperty("version")]
    public string Version { get; init; } = "";

    /// <summary>Who keeps it: "QA" or "Dev".</summary>
    [JsonProperty("environment")]
    public string Environment { get; init; } = "";

    [JsonProperty("tags")]
    public IReadOnlyList<string> Tags { get; init; } = [];

    [JsonProperty("data")]
    public string Data { get; init; } = "";

    [JsonProperty("date")]
    public string Date { get; init; } = "";

    /// <summary>The saved game as text. Some servers give it back as it was sent, in Base64, others have decoded it.</summary>
    public string Profile => Data.TrimStart().StartsWith('{') ? Data : Encoding.UTF8.GetString(Convert.FromBase64String(Data));
}
