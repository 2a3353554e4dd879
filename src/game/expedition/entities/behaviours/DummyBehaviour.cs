namespace Game.Expedition.Entities.Behaviours;

/// <summary>Nothing more than being there.</summary>
public sealed class DummyBehaviour : EntityBehaviour;

public sealed class ExchangerBoat : EntityBehaviour;
