using System.Numerics;
using Engine.Motion;
using Game.Effects;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>The item's picture flies in, comes back after a drag, and bounces. A new motion ends the one before it.</summary>
public sealed partial class MergeBoardCell
{
    // How high an item jumps that is thrown into its cell.
    private const float ArcHeight = MergeBoardGrid.CellSize * 0.6f;

    private Tween? _tweenContent;
    private ItemFlyRenderer _flyRenderer = null!;

    [Inject]
    private EffectsManager Effects { get; set; } = null!;

    public void FlyFromCellAnim(MergeBoardCell? from, bool fast, bool bounce)
    {
        if (from is not null)
        {
            FlyFromPositionAnim(from._content.Position, fast, bounce);
        }
    }

    public void FlyFromPositionAnim(Vector3 fromPosition, bool fast, bool bounce)
    {
        var motion = fast ? AnimConfig.FastFly : AnimConfig.DefaultFly;
        var flight = BeginFlight(fromPosition);
        var start = _content.LocalPosition;
        var arc = new Vector3(0, fast ? 0 : ArcHeight, 0);
        flight.Append(Tween.Value(0f, 1f, motion.Duration, Fly).With(motion.Curve));
        if (bounce)
        {
            flight.Append(Squash(AnimConfig.Bounce));
        }

        void Fly(float way) => _content.LocalPosition = Vector3.Lerp(start, Vector3.Zero, way) + (arc * 4 * way * (1 - way));
    }

    /// <summary>Brings the item back from where it was dragged to, at the size that it had there.</summary>
    public void FastReturnToCellAnim(Vector3 fromPosition, float scale)
    {
        var motion = AnimConfig.Return;
        var flight = BeginFlight(fromPosition);
        _content.LocalScale = new Vector3(scale, scale, 1);
        flight
            .Append(_content.MoveLocalTo(Vector3.Zero, motion.Duration).With(motion.Curve))
            .Join(_content.ScaleTo(1, motion.Duration).With(motion.Curve))
            .Append(Squash(AnimConfig.Bounce));
    }

    /// <summary>Lets a new item show that it has been made.</summary>
    public void BounceAppear()
    {
        Effects.Play(EffectKey.Merge, Transform);
        _tweenContent?.Kill(complete: true);
        _tweenContent = Squash(AnimConfig.BounceAppear).OnComplete(() => _content.LocalScale = Vector3.One);
    }

    public void InterruptFly()
    {
        _tweenContent?.Kill(complete: true);
        _tweenContent = null;
        EndFlight();
    }

    private Sequence BeginFlight(Vector3 fromPosition)
    {
        _tweenContent?.Kill(complete: true);
        _content.Position = fromPosition;
        _flyRenderer.StartFly();
        _markers.SetActive(false);
        var flight = new Sequence().LiveWith(this).OnComplete(EndFlight);
        _tweenContent = flight;
        return flight;
    }

    private void EndFlight()
    {
        _flyRenderer.StopFly();
        _markers.SetActive(_content.SceneObject.IsActiveSelf);
        _content.LocalPosition = Vector3.Zero;
        _content.LocalScale = Vector3.One;
    }

    /// <summary>The curve gives the height; what the item loses there it gains in width.</summary>
    private ValueTween Squash(AnimationCurveData bounce) =>
        Tween.Value(0f, 1f, bounce.Duration, time => SetHeight(bounce.Curve.Evaluate(time)))
            .With(Ease.Linear)
            .LiveWith(this);

    private void SetHeight(float height) => _content.LocalScale = new Vector3(2 - height, height, 1);
}
