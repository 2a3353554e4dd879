/*
 * Builds the hint's paper, text and animation, and wires them into the component whose Show sets
 * the trigger and waits for the end event. The trigger and event names are shared constants,
 * because the animator and Show have to agree on them.
 */
using System.Numerics;
using Core.Common.Animations;
using Core.UI.Components;
using Engine.Assets;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

[Template(Address)]
public sealed partial class FloatHintText
{
    public const string Address = "Assets/GameAssets/UI/Merge/FloatHint";

    public static FloatHintText Build(Ui place)
    {
        const float Duration = 1.6f;
        const float Rise = 56 * Sizes.Unit;
        place.Untouchable();
        var paper = place.Child("Paper").Image("ui/tooltip").Alpha(0)
            .Horizontal(padding: new(28 * Sizes.Unit, 18 * Sizes.Unit, 28 * Sizes.Unit, 20 * Sizes.Unit)).Fit();
        var text = paper.Child("Text").CardTitle();
        RectTransform rect = paper;
        var group = paper.Get<CanvasGroup>();
        var animator = place.Add<Animator>();
        animator.State("hidden", 0.01f, s => s.Fade(group, 0, 0));
        // Pops in within 0.22 s, drifts up and begins to fade out at 1.6 - 0.4 = 1.2 s. It moves
        // the paper and not the place, whose own position is set by FloatHintsManager and clamped
        // in BeforeDraw.
        animator.State(ShowTrigger, Duration, s => s
                .Scale(rect, 0.7f, 1, Ease.OutBack, duration: 0.22f)
                .Fade(group, 0, 1, duration: 0.12f)
                .Move(rect, Vector2.Zero, new Vector2(0, Rise), Ease.OutCubic)
                .Fade(group, 1, 0, Ease.InQuad, at: Duration - 0.4f))
            .On(ShowTrigger).Event(End, at: 1);
        var view = place.Add<FloatHintText>();
        view._animatorProxy = place.Add<AnimatorAsyncProxy>();
        view._text = text.Get<LocalizationModule>();
        view._paper = paper;
        return view;
    }

    private static SceneObject Build() => Build(Ui.New("Float hint")).SceneObject;
}
