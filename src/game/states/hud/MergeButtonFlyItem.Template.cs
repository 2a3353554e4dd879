/*
 * Builds one item of the stack at the merge button, with the animation states it goes through. The
 * outer place holds the size, the animator and the component, while the body inside it fades and
 * scales. Items are made ahead of time and stay invisible until ShowTrigger.
 */
using Core.Common.Animations;
using Core.UI.Components;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Meta.UI;

public sealed partial class MergeButtonFlyItem
{
    /// <summary>Adds one that waits invisibly.</summary>
    public static MergeButtonFlyItem Build(Ui stack, float size)
    {
        var place = stack.Child("Item").Size(size, size);
        // Comes before DrawStates, which fetches the body's CanvasGroup.
        var body = place.Child("Body").Fill().Alpha(0);
        body.Child("Paper").Fill().Inset();
        var icon = body.Child("Icon").Fill(size * 0.08f, size * 0.06f, size * 0.08f, size * 0.1f).Element.Add(new Image { KeepsAspect = true });
        var count = body.Child("Count").Anchor(0.82f, 0.16f).Size(size, size * 0.4f).Number();

        DrawStates(place.Add<Animator>(), body);
        var view = place.Add<MergeButtonFlyItem>();
        view._itemView = body.Element.Add(new ItemPackView { Icon = icon, Amount = count.Get<Label>() });
        view._animatorProxy = place.Add<AnimatorAsyncProxy>();
        return view;
    }

    private static void DrawStates(Animator animator, Ui body)
    {
        var group = body.Get<CanvasGroup>();
        RectTransform shape = body;
        animator.State("Waiting", 0, s => s.Fade(group, 0, 0));
        // The fade takes 0.1 of the 0.25 seconds, so the item is opaque while it still grows from
        // 0.4 and swings slightly past full size.
        animator.State("Showing", 0.25f, s => s.Fade(group, 0, 1, duration: 0.1f).Scale(shape, 0.4f, 1, Ease.OutBack))
            .On(ShowTrigger).Event(ANIM_EVENT, 1);
        // Starts at the opacity and scale where Showing ends, so nothing jumps.
        animator.State("Hiding", 0.2f, s => s.Fade(group, 1, 0).Scale(shape, 1, 0.7f, Ease.InQuad))
            .On(HideTrigger).Event(ANIM_EVENT, 1);
    }
}
