namespace Game.Expedition.WorldAttachSystem;

/// <summary>Keeps elements of the canvas over points of the map, wherever the camera goes.</summary>
public interface IWorldAttachSystem
{
    IReadOnlyList<WorldAttachTarget> Targets { get; }

    /// <summary>Puts the target in its place now, and after everything has moved in each frame.</summary>
    void AddTarget(WorldAttachTarget target);

    void RemoveTarget(WorldAttachTarget target);
}

/// <summary>A view that stands over a point of the map.</summary>
public interface IWorldAttachmentTarget
{
    TransformWorldAttachTarget Target { get; }
}
