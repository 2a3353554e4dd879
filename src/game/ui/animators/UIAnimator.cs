/*
 * Slides a target and, if UsePanels allows, the parts listed in Panels between their resting place
 * and a point off to one side. Show and Hide start the parts first and don't wait for them; the
 * returned flow follows the target alone. Both lead to Animate, which gets a start and an end from
 * GetPositions and runs the tween.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;

namespace Core.UI;

/// <summary>Slides a panel in from an edge of its frame and out again, and parts of it with it.</summary>
public class UIAnimator : Component
{
    public const float DURATION = 0.15f;
    /// <summary>
    /// Carries the slide past the frame's size: a width of 1000 gives a distance of 1100.
    /// </summary>
    public const float MULTIPLIER = 1.1f;
    /// <summary>
    /// Base of the vertical distance, whatever the frame's height: 1536 * 1.1 = 1689.6.
    /// </summary>
    public const float MIN_HEIGHT = 1536;

    public UIAnimation ShowAnimation { get; set; }

    public UIAnimation HideAnimation { get; set; }

    public List<UIPanelAnimation> Panels { get; } = [];

    /// <summary>Whether the parts in <see cref="Panels"/> move at all.</summary>
    public virtual bool UsePanels => true;

    /// <summary>Ends when the target is in its place.</summary>
    public virtual Flow Show(RectTransform? frame, RectTransform target)
    {
        if (UsePanels)
        {
            Panels.ForEach(panel => Animate(frame, panel.Transform, panel.ShowAnimation).SafeForget());
        }

        return Animate(frame, target, ShowAnimation);
    }

    /// <summary>Ends when the target is out of sight.</summary>
    public virtual Flow Hide(RectTransform? frame, RectTransform target)
    {
        if (UsePanels)
        {
            Panels.ForEach(panel => Animate(frame, panel.Transform, panel.HideAnimation).SafeForget());
        }

        return Animate(frame, target, HideAnimation);
    }

    protected static Flow Animate(
        RectTransform? frame, RectTransform target, UIAnimation animation, Ease ease = Ease.InOutSine, float duration = DURATION)
    {
        if (animation == UIAnimation.None)
        {
            // None leaves the target where it stands and ends at once.
            return Flow.Completed;
        }

        var (from, to) = GetPositions(frame, animation);
        return Animate(target, from, to, ease, duration);
    }

    protected static Flow Animate(RectTransform target, Vector2 from, Vector2 to, Ease ease, float duration)
    {
        // The target jumps to the start even if an earlier slide left it halfway.
        target.AnchoredPosition = from;
        return target.SlideTo(to, duration).With(ease).ToFlow();
    }

    private static (Vector2 From, Vector2 To) GetPositions(RectTransform? frame, UIAnimation animation)
    {
        var up = new Vector2(0, MIN_HEIGHT * MULTIPLIER);
        // Without a frame the screen's width counts.
        var right = new Vector2((frame?.Size.X ?? Screen.Size.X) * MULTIPLIER, 0);
        // CenterToCenter ends in the default case: unlike None, it puts the target at zero and
        // still takes the full duration.
        return animation switch
        {
            UIAnimation.TopToCenter => (up, Vector2.Zero),
            UIAnimation.BottomToCenter => (-up, Vector2.Zero),
            UIAnimation.LeftToCenter => (-right, Vector2.Zero),
            UIAnimation.RightToCenter => (right, Vector2.Zero),
            UIAnimation.CenterToTop => (Vector2.Zero, up),
            UIAnimation.CenterToBottom => (Vector2.Zero, -up),
            UIAnimation.CenterToLeft => (Vector2.Zero, -right),
            UIAnimation.CenterToRight => (Vector2.Zero, right),
            _ => (Vector2.Zero, Vector2.Zero),
        };
    }
}
