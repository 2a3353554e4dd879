namespace Game.Crafting;

/// <summary>The player has taken a product in the workshop's window.</summary>
public sealed class CraftingManagerEvent(int entityId) : Event(COMPLETED)
{
    public const string COMPLETED = "CraftingManagerEvent.COMPLETED";

    public int EntityId { get; } = entityId;
}
