/*
 * Pairs a marker model with its view through one shared address; target and icon go on to
 * DirectionMarkerModel, and the drawing comes from the DirectionMarker base class.
 */
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Entities;
using Game.UI;

namespace Game.Meta.UI;

/// <summary>Leads to a building out of sight.</summary>
public sealed class BuildingDirectionMarkerModel(IEntity target, Picture? icon) : DirectionMarkerModel(Address, target, icon)
{
    public const string Address = "Assets/GameAssets/Meta/UI/Buildings/BuildingDirectionMarker";
}

[Template(BuildingDirectionMarkerModel.Address)]
public sealed class BuildingDirectionMarker : DirectionMarker<BuildingDirectionMarkerModel>
{
    private static SceneObject Build() => Draw<BuildingDirectionMarker>("BuildingDirectionMarker");
}
