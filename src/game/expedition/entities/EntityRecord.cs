using Game.Location;
using Newtonsoft.Json;

namespace Game.Expedition.Entities;

/// <summary>An object of a map as it is written: by designers, or by a game in which it came into being.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class EntityRecord(int instanceId, string asset, AxialPosition position, IReadOnlyList<string>? tags = null, bool locked = false)
{
    [JsonProperty("InstanceId")]
    private readonly int _instanceId = instanceId;

    [JsonProperty("Asset")]
    private readonly string _asset = asset;

    [JsonProperty("Position"), JsonConverter(typeof(AxialPositionConverter))]
    private readonly AxialPosition _position = position;

    [JsonProperty("Tags")]
    private readonly string[]? _tags = tags?.ToArray();

    [JsonProperty("_locked")]
    private readonly bool _locked = locked;

    [JsonConstructor]
    private EntityRecord()
        : this(0, "", default)
    {
    }

    public int InstanceId => _instanceId;

    /// <summary>The address or the GUID of its view.</summary>
    public string Asset => _asset;

    public AxialPosition Position => _position;

    /// <summary>None when it keeps those of its view.</summary>
    public IReadOnlyList<string>? Tags => _tags;

    public bool Locked => _locked;

    /// <summary>The same object, on another cell.</summary>
    public EntityRecord At(AxialPosition position) => new(_instanceId, _asset, position, _tags, _locked);
}
