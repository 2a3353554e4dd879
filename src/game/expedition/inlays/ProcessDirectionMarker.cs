using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Entities;
using Game.Location;
using Game.Location.CameraControl;
using Game.Processes;
using Game.UI;

namespace Game.Expedition.UI;

/// <param name="target">What is being worked on.</param>
/// <param name="processItem">The work. The marker goes with it.</param>
public sealed class ProcessDirectionMarkerModel(IEntity target, IProcessItem processItem)
    : DirectionMarkerModel(Address, target, PictureStore.Get("ui/icon_time"))
{
    public const string Address = "Assets/GameAssets/UI/Inlays/ProcessDirectionMarker";

    public IProcessItem ProcessItem { get; } = processItem;
}

/// <summary>Leads to work that goes on out of sight.</summary>
[Template(Address)]
public sealed class ProcessDirectionMarker : DirectionMarker<ProcessDirectionMarkerModel>
{
    private const string Address = ProcessDirectionMarkerModel.Address;
    private const float ScrollSeconds = 0.5f;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    protected override async Flow ShowInitiation()
    {
        Model.ProcessItem.TimedOut += OnTimedOut;
        await base.ShowInitiation();
    }

    protected override async Flow HideInitiation()
    {
        Model.ProcessItem.TimedOut -= OnTimedOut;
        await base.HideInitiation();
    }

    // Whoever leaves hides nothing, and the work is remembered for longer than the marker.
    protected override void OnDisable() => Model?.ProcessItem.TimedOut -= OnTimedOut;

    protected override void OnClick()
    {
        if (!UITutorialLocker.Check())
        {
            // Its middle, as the button that ends the work hangs over it.
            CameraController.ScrollToAsync(Model.Target!.GetPivot(PivotType.Middle).WorldPosition, ScrollSeconds).SafeForget();
        }
    }

    private static SceneObject Build() => Draw<ProcessDirectionMarker>("ProcessDirectionMarker");

    private void OnTimedOut(IProcessItem process) => Hide().SafeForget();
}
