using Core.Items;
using Engine.Motion;
using Engine.Ui;
using Game.FlyItems;

namespace Game.Meta.UI;

/// <summary>Stands for the merge button over a window. As nobody can press it, it is seen only while something flies there.</summary>
public sealed class MergeLandingPlace : ExpeditionItemsFlyReaction
{
    private const float Fade = 0.15f;

    // Seconds. The last hop is seen, too.
    private const float Rest = 0.5f;

    private int _shows;

    public required CanvasGroup Look { get; init; }

    protected override void OnCreate() => Look.Alpha = 0;

    protected override void Observe(TransactionContext context, IPack pack)
    {
        base.Observe(context, pack);
        if (context.GetAnimationSources(pack.Reference) is not null)
        {
            ShowUntil(context.GetAnimationSource(pack.Reference)).SafeForget();
        }
    }

    private async Flow ShowUntil(Flow landing)
    {
        var show = ++_shows;
        FadeTo(1);
        await landing;
        await Flow.Delay(Rest, DestroyToken);
        if (show == _shows)
        {
            FadeTo(0);
        }
    }

    private void FadeTo(float alpha) =>
        Tween.Property(Look, look => look.Alpha, (look, value) => look.Alpha = value, alpha, Fade).LiveWith(this);
}
