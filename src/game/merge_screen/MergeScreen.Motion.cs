using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

/// <summary>
/// How the screen comes and goes. The map isn't drawn while the screen is there, so the sea behind the board stands still and
/// what lies in front of it moves; at the end the sea gives way to the map.
/// </summary>
public sealed partial class MergeScreen
{
    private const float AppearDuration = 0.22f;
    private const float LeaveDuration = 0.14f;
    private const float SeaDuration = 0.2f;
    private const float FarScale = 0.94f;

    // So that nobody sees an empty sea.
    private const float FirstAlpha = 0.5f;

    private Tween? _motion;
    // All but the background.
    private CanvasGroup _front = null!;

    public override Flow Show()
    {
        // If it is just leaving, it has left.
        _motion?.Kill(complete: true);
        return base.Show();
    }

    // Nobody waits for it: the board can be played at once.
    private void Appear()
    {
        _front.BlocksPointer = true;
        _front.Alpha = FirstAlpha;
        _front.Transform.LocalScale = new(FarScale);
        Move(alpha: 1, scale: 1, AppearDuration, Ease.OutBack);
    }

    private Flow Leave()
    {
        _front.BlocksPointer = false;
        return Move(alpha: 0, FarScale, LeaveDuration, Ease.InQuad).ToFlow();
    }

    // The screen itself is switched off by then.
    private void FadeSea()
    {
        if (Transform.Parent is not { } canvas)
        {
            return;
        }

        var sea = Ui.New("Sea").Fill().Untouchable();
        sea.Child("Background").Backdrop().Get<Image>().Picture = _background.Picture;
        sea.Element.Transform.SetParent(canvas, keepWorldPlace: false);
        sea.Element.Transform.SetFirst();
        sea.Get<CanvasGroup>().FadeTo(0, SeaDuration).LiveWith(sea.Element).OnComplete(sea.Element.Destroy);
    }

    private Tween Move(float alpha, float scale, float duration, Ease ease)
    {
        _motion?.Kill();
        return _motion = new Sequence()
            .Append(_front.Transform.ScaleTo(scale, duration).With(ease))
            .Join(_front.FadeTo(alpha, duration))
            .LiveWith(this);
    }
}
