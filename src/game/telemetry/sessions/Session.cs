using Newtonsoft.Json;

namespace Core.Analytics;

/// <summary>A stretch of play. Times are Unix seconds of the game's clock.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Session
{
    public const string OPEN = "open";
    public const string CLOSED = "closed";
    public const string UNCLOSED = "unclosed";

    [JsonProperty]
    public int ID { get; init; }

    [JsonProperty]
    public long From { get; set; }

    /// <summary>Up to when <see cref="Duration"/> has been counted.</summary>
    [JsonProperty]
    public long Live { get; set; }

    /// <summary>When it was closed; 0 while it is open.</summary>
    [JsonProperty]
    public long Till { get; set; }

    [JsonProperty]
    public long Duration { get; set; }

    [JsonProperty]
    public string Status { get; set; } = OPEN;

    public void Count(long now)
    {
        // The device's clock may have been set back.
        Duration += Math.Max(0, now - Live);
        Live = now;
    }
}
