using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>A site on which a building is still to be built.</summary>
public sealed class IsBuildingPlaceholder : IComponent;

public sealed class IsOutOfBoard : IComponent;

/// <summary>The last stage of a building: it counts as having reached all grades.</summary>
public sealed class LastGrade : IComponent;
