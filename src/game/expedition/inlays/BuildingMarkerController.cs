using Core.UI;
using Game.Meta.UI;

namespace Game.UI;

/// <summary>Opens the markers that lead to objects out of sight.</summary>
public sealed class BuildingMarkerController : UIController<MarkerModel>;
