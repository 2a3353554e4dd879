using Game.Expedition.WorldAttachSystem;

namespace Game.UI.WorldAttachSystem;

public sealed class WorldAttachSystem : IWorldAttachSystem, ILateTick, IDisposable
{
    private readonly List<WorldAttachTarget> _targets = [];

    public IReadOnlyList<WorldAttachTarget> Targets => _targets;

    public void AddTarget(WorldAttachTarget target)
    {
        _targets.Add(target);
        Place(target);
    }

    public void RemoveTarget(WorldAttachTarget target) => _targets.Remove(target);

    public void LateTick() => _targets.ForEach(static target => Place(target));

    public void Dispose() => _targets.Clear();

    // A pivot whose object is gone has no point any more: the element stays where it is on the screen.
    private static void Place(WorldAttachTarget target)
    {
        if (target.IsAlive() && target.Pivot?.TryGetWorldPosition(out var point) == true)
        {
            target.WorldPosition = point with { Z = target.WorldPosition.Z };
        }
    }
}
