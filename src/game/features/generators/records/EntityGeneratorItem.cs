using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>What is saved of one generator.</summary>
public sealed class EntityGeneratorItem : ProfileRecord
{
    [JsonProperty("Timestamp")]
    private long _timestamp;

    [JsonProperty("ChargesUsed")]
    private int _chargesUsed;

    [JsonProperty("AmountGenerated")]
    private int _amountGenerated;

    /// <summary>When the filling began that is still going on.</summary>
    public long Timestamp => _timestamp;

    /// <summary>How often it has filled.</summary>
    public int ChargesUsed => _chargesUsed;

    /// <summary>What waits to be taken.</summary>
    public int AmountGenerated => _amountGenerated;

    public static EntityGeneratorItem Create(long timestamp) => new() { _timestamp = timestamp };

    public void Update(long timestamp, int chargesUsed, int amountGenerated)
    {
        (_timestamp, _chargesUsed, _amountGenerated) = (timestamp, chargesUsed, amountGenerated);
        SetDirty();
    }
}
