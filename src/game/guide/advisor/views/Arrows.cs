/*
 * Builds an arrow from nested elements, so that two animator layers can work at once: the first
 * fades and scales the picture, the second hops its parent up and down. The outermost element
 * carries the attach target and the view.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;

namespace Game.Expedition.Advisor;

/// <summary>What arrows look like. Their tip is where the element is.</summary>
internal static class Arrows
{
    public const float Width = 92 * Sizes.Unit;
    public const float Height = 105 * Sizes.Unit;
    private const float Hop = 22 * Sizes.Unit;

    public static SceneObject Create<TView>(string name, Func<TransformWorldAttachTarget, Animator, TView> create)
        where TView : Component
    {
        var place = Ui.New(name).Size(1, 1);
        var swing = place.Child("Swing").Size(1, 1);
        // The pivot lies near the lower edge, so scaling keeps the tip in place.
        var arrow = swing.Child("Arrow").Pivot(0.5f, 0.05f).At(0, 0).Size(Width, Height).Icon("ui/pointer_arrow").Alpha(1).Untouchable();
        var (body, alpha, path) = ((RectTransform)arrow, arrow.Get<CanvasGroup>(), (RectTransform)swing);
        var animator = place.Add<Animator>();
        // AdvisorPointerBase plays "Show" and "Hide" by these names and waits 0.35 and 0.25 s for
        // them, so names and lengths must agree.
        animator.State("Hidden", 0, s => s.Fade(alpha, 0, 0));
        animator.State("Show", 0.35f, s => s.Fade(alpha, 0, 1, duration: 0.15f).Scale(body, 0.5f, 1, Ease.OutBack));
        animator.State("Hide", 0.25f, s => s.Fade(alpha, 1, 0).Scale(body, 1, 0.7f, Ease.InBack));
        animator.State("Hopping", 0.8f, s => s
            .Move(path, Vector2.Zero, new Vector2(0, Hop), Ease.OutSine, duration: 0.4f)
            .Move(path, new Vector2(0, Hop), Vector2.Zero, Ease.InSine, at: 0.4f), loop: true, layer: 1);
        return place.Element.Add(create(place.Add<TransformWorldAttachTarget>(), animator)).SceneObject;
    }
}
