namespace Game.Expedition.Entities.EntityComponents;

/// <summary>The object can be used only when people of the island can get there.</summary>
public sealed class NavigationRequirement : Component;

/// <summary>A timer hangs over the object while it is being worked on.</summary>
public sealed class ShowProcessInlay : Component;

/// <summary>Clouds don't count the object among those that they watch.</summary>
public sealed class IgnoreUnlockZones : Component;

/// <summary>The object lies on the water.</summary>
public sealed class Floating : Component;

/// <summary>The object lies flat on the ground, and everything else stands on it.</summary>
public sealed class Flat : Component;
