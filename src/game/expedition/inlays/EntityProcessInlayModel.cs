using Game.Expedition.Entities;
using Game.Location;
using Game.Processes;

namespace Game.Expedition.UI;

/// <param name="instanceId">The object's number on the map.</param>
/// <param name="processItem">The work on it.</param>
/// <param name="pivot">The point that the timer hangs over.</param>
/// <param name="entity">What is being worked on.</param>
/// <param name="showFreeButton">Whether the last seconds are given away.</param>
/// <param name="duration">Seconds that the whole work takes.</param>
public sealed class EntityProcessInlayModel(
    int instanceId, IProcessItem processItem, IPivot pivot, IEntity entity, bool showFreeButton, long duration)
    : ProcessInlayModel(Address, processItem, pivot, instanceId, showFreeButton)
{
    public const string Address = "Assets/GameAssets/UI/Inlays/EntityProcess";

    public IEntity Entity { get; } = entity;

    public long Duration { get; } = duration;
}
