using Core.Common.Components;
using Engine.Assets;

namespace Game.Location;

/// <summary>What a location needs only while the player is in it.</summary>
public class LocationAssetsConfig : ConfigAsset
{
    [Needed]
    private readonly AssetReference<ITemplate>? _locationView;

    /// <summary>The map as a scene object. Its GUID is also the key of the saved camera.</summary>
    public AssetReference<ITemplate>? LocationView => _locationView;
}
