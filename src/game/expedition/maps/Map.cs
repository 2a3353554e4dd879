using System.Numerics;
using Game.Location;
using Game.Location.CameraControl;

namespace Game.Expedition.Maps;

/// <summary>What things and people of a location stand on.</summary>
public interface IMap : ILocationBase
{
    Transform Transform { get; }

    /// <summary>Brings the map to life, when the location's model has its camera.</summary>
    Flow Initialize(CancellationToken token = default);
}

public sealed class Map : LocationBase, IMap
{
    /// <summary>Where the camera stands at first.</summary>
    public Vector2 OriginPosition { get; init; }

    /// <summary>Half the height of what the camera sees at first.</summary>
    public float OriginSize { get; init; } = 7.68f;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    public Flow Initialize(CancellationToken token = default)
    {
        CameraController.Initialize(Context.Model!.MapCamera!, Bounds, OriginPosition, OriginSize);
        return Flow.Completed;
    }
}
