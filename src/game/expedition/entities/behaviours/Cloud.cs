namespace Game.Expedition.Entities.Behaviours;

/// <summary>Covers a part of the map until enough of what it watches has been cleared.</summary>
public sealed class Cloud : EntityBehaviour;
