using Engine.Drawing;
using Game.Expedition.WorldAttachSystem;

namespace Game.Expedition.Advisor;

/// <summary>A pointer that stays over its point of the map, if it has one, wherever the camera goes.</summary>
public abstract class MapAdvisor<TModel> : Advisor<TModel>
    where TModel : AdvisorPointerModel
{
    public required TransformWorldAttachTarget Target { get; init; }

    [Inject]
    protected IWorldAttachSystem WorldAttachSystem { get; private set; } = null!;

    // Windows and the merge board cover it with the map.
    protected override void OnCreate()
    {
        base.OnCreate();
        Canvas.SortingLayer = SortingLayer.HUDUnderground;
    }

    protected override async Flow ShowInitiation()
    {
        await base.ShowInitiation();
        if (Model.Pivot is not null)
        {
            Target.SetPivot(Model.Pivot);
            WorldAttachSystem.AddTarget(Target);
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        WorldAttachSystem?.RemoveTarget(Target);
    }
}
