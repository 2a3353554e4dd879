using Newtonsoft.Json;

namespace Core.Analytics;

/// <summary>The numbers that make every record of this installation unique and put them in order.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed record KTSObject
{
    public const string KTS_GLOBAL_SEED = "kts_g_seed";
    public const string KTS_SESSION_SEED = "kts_s_seed";
    public const string KTS_SESSION_ID = "kts_s_id";
    public const string KTS_ACTION_ID = "kts_a_id";

    /// <summary>Drawn once for this installation.</summary>
    [JsonProperty(KTS_GLOBAL_SEED)]
    public int GlobalSeed { get; init; }

    [JsonProperty(KTS_SESSION_SEED)]
    public int SessionSeed { get; init; }

    [JsonProperty(KTS_SESSION_ID)]
    public int SessionID { get; init; }

    /// <summary>The number of the next record.</summary>
    [JsonProperty(KTS_ACTION_ID)]
    public int ActionID { get; init; } = 1;

    public static int NewSeed() => (int)Math.Min(int.MaxValue, Rng.Value * (double)(1L << 31));
}
