using Engine.Assets;

namespace Game.Location;

/// <summary>A location is saved under its id: of two with the same one, nobody would ever get to the second.</summary>
public sealed class LocationsAreToldApart : IContentRule
{
    public void Check(ContentCheck content) => content.TellApart<LocationConfig>("location", location => location.ID);
}
