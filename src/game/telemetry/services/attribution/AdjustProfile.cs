using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Adjust;

/// <summary>What the attribution service has told about the player.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class AdjustProfile : ProfileRecord
{
    [JsonProperty("AdjustID")]
    private string _adjustID = "";

    [JsonProperty("AdvertID")]
    private string _advertID = "";

    [JsonProperty("Network")]
    private string _network = "";

    [JsonProperty("Campaign")]
    private string _campaign = "";

    /// <summary>The service's id of this device.</summary>
    public string AdjustID
    {
        get => _adjustID;
        set => Set(ref _adjustID, value);
    }

    /// <summary>The platform's id for advertisements.</summary>
    public string AdvertID
    {
        get => _advertID;
        set => Set(ref _advertID, value);
    }

    /// <summary>Where the player saw the game first.</summary>
    public string Network
    {
        get => _network;
        set => Set(ref _network, value);
    }

    public string Campaign
    {
        get => _campaign;
        set => Set(ref _campaign, value);
    }
}
