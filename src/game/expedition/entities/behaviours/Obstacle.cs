using Game.Location.CameraControl;

namespace Game.Expedition.Entities.Behaviours;

public enum ObstacleType
{
    None = 0,
    Building = 1,
    Grass = 2,
    Tree = 3,
    Stone = 4,
    Fire = 5,
}

/// <summary>Something that can be cleared away, built or made better.</summary>
public sealed class Obstacle : EntityBehaviour, ITapHandler, IDirectionMarkerTarget
{
    private readonly ObstacleType _obstacleType;

    public ObstacleType ObstacleType => _obstacleType;

    public bool IsInCamera => Entity.IsIn(CameraController);

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    public override bool IsPossibleToSelect(IExpeditionContext context) =>
        !EntityProcessManager.HasProcess(InstanceId) && !Entity.IsLocked(context);

    // The systems of the map answer the tap.
    public void Execute(bool userInput)
    {
    }
}
