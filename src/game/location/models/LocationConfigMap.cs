using Engine.Assets;

namespace Game.Location;

/// <summary>Lists the locations of the game: the home, and the expeditions in the order of their writing.</summary>
public sealed class LocationConfigMap : ConfigAsset
{
    public const string Address = "Common/Configs/LocationConfigMap";

    [Needed]
    private readonly LocationConfig _homeLocation = null!;
    [Needed]
    private readonly List<LocationConfig> _locations = [];

    public LocationConfig HomeLocation => _homeLocation;

    public IReadOnlyList<LocationConfig> Locations => _locations;

    public LocationConfig Get(string id) => GetAllLocations().First(location => location.ID == id);

    public IEnumerable<LocationConfig> GetAllLocations() => _locations.Prepend(_homeLocation);
}
