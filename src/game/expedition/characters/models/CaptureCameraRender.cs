using Engine.Drawing;
using Engine.Motion;

namespace Game.Characters3D;

/// <summary>Looks at a model with a camera of its own, and puts what that sees among the pictures of the map.</summary>
public sealed class CaptureCameraRender : StageComponent
{
    private ModelCamera? _capturingCamera;

    public required PosedModel CapturedObject { get; init; }

    public override Bounds WorldBounds => Area.Transform(Transform.ToWorld);

    private Bounds Area => ModelCamera.AreaOf(CapturedObject.Model);

    public override void Draw(Painter painter)
    {
        painter.Enter(Transform);
        if (painter.Visible.Overlaps(Area))
        {
            var yaw = CapturedObject.Transform.LocalEuler.Y;
            _capturingCamera!.Draw(painter.Canvas, CapturedObject.Model, CapturedObject.Pose, yaw);
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _capturingCamera = new ModelCamera();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _capturingCamera!.Dispose();
    }
}
