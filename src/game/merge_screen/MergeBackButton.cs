using System.Numerics;
using Engine.Motion;
using Game.Merge.Events;

namespace Game.Merge.UI;

/// <summary>The button that leads home. It draws attention when there is nothing left to do on the board.</summary>
public sealed class MergeBackButton : Component
{
    private Tween? _glowing;

    [EventHandler(MergeEvent.HOME_HINT)]
    private void Glow()
    {
        StopGlowing();
        _glowing = new Sequence()
            .Append(Transform.ScaleTo(1.12f, 0.35f).With(Ease.InOutSine))
            .Append(Transform.ScaleTo(1, 0.35f).With(Ease.InOutSine))
            .Repeat(-1)
            .LiveWith(this);
    }

    [EventHandler(MergeEvent.INTERRUPT_HOME_HINT)]
    [EventHandler(MergeEvent.RESET_HOME_HINT)]
    private void StopGlowing()
    {
        _glowing?.Kill();
        Transform.LocalScale = Vector3.One;
    }
}
