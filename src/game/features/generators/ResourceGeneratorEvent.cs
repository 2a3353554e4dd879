namespace Game.Expedition.Features.Events;

/// <summary>The player has taken what a generator held.</summary>
public sealed class ResourceGeneratorEvent(int entityId) : Event(FILL)
{
    public const string FILL = "ResourceGeneratorEvent.FILL";

    public int EntityId { get; } = entityId;
}
