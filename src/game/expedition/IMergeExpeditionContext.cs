using Game.Merge;

namespace Game.Expedition;

/// <summary>The location that the player is in, for those who work on its map and on what is saved of it.</summary>
public interface IMergeExpeditionContext
{
    IMergeExpeditionModel? Model { get; }
}
