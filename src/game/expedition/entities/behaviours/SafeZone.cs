using Game.Expedition.Maps;

namespace Game.Expedition.Entities.Behaviours;

/// <summary>A place where people of the island belong: from here they must be able to reach what they work on.</summary>
public sealed class SafeZone : EntityBehaviour
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    /// <summary>Whether somebody can stand there.</summary>
    public bool IsUnlocked => Context.Model!.Map!.HasTileWithoutFlags(Entity.AxialPosition, TileFlags.MovementRestricted);
}
