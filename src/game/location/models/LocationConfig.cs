using Core.Common.Components;
using Core.Localization;
using Engine.Assets;

namespace Game.Location;

/// <summary>What is known of a location without entering it.</summary>
public class LocationConfig : ConfigAsset
{
    [Needed]
    private readonly string _id = "";
    [Needed]
    private readonly AssetReference<LocationAssetsConfig>? _assetsConfig;
    private readonly LocalizationConfig? _localizationConfig;
    private readonly int _index;
    private readonly AssetReference<ITemplate>? _icon;
    [Needed]
    [LocalizationKey]
    private readonly string _name = "";

    public string ID => _id;

    /// <summary>Loaded when the location is entered.</summary>
    public AssetReference<LocationAssetsConfig>? Map => _assetsConfig;

    /// <summary>The texts that only this location has.</summary>
    public LocalizationConfig? Localization => _localizationConfig;

    /// <summary>The place on the world map, counted upwards.</summary>
    public int Index => _index;

    public AssetReference<ITemplate>? Icon => _icon;

    /// <summary>The localization key of the name.</summary>
    public string Name => _name;

    /// <summary>Whether a config belongs to this location alone: its path has the id.</summary>
    public bool Owns(string file) => file.Contains(_id, StringComparison.Ordinal);

    /// <summary>A file that this location needs and that is missing or damaged, if there is one.</summary>
    public string? FindLost() => LostFiles.All.FirstOrDefault(file => LostFiles.FindUsers(file).Any(Owns));
}
