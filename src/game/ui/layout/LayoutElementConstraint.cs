using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Keeps an element from asking its layout for more than this much room.</summary>
public sealed class LayoutElementConstraint : Component, ILayoutElement
{
    // Words don't end where one would like.
    private const float Unevenness = 1.25f;

    /// <summary>The widest it may ask for; 0 for any width.</summary>
    public float MaxWidth { get; set; }

    /// <summary>The highest it may ask for; 0 for any height.</summary>
    public float MaxHeight { get; set; }

    public int LayoutPriority => int.MaxValue;

    public void Measure(Axis axis)
    {
    }

    public LayoutSize GetLayoutSize(Axis axis)
    {
        var most = axis == Axis.Horizontal ? MaxWidth : MaxHeight;
        var wish = most > 0 ? PreferredByOthers(axis) : 0;
        return most <= 0 ? default : new LayoutSize(Preferred: axis == Axis.Horizontal ? Fit(wish, most) : Math.Min(wish, most));
    }

    /// <summary>What is too long gets lines of about the same length, and no single word in the last one.</summary>
    private static float Fit(float wish, float most) =>
        wish <= most ? wish : Math.Min(most, wish / MathF.Ceiling(wish / most) * Unevenness);

    private float PreferredByOthers(Axis axis)
    {
        var (priority, preferred) = (int.MinValue, 0f);
        foreach (var component in SceneObject.Components)
        {
            if (component == this
                || component is not ILayoutElement element
                || !component.IsActiveAndEnabled
                || element.GetLayoutSize(axis).Preferred is not { } wish
                || wish < 0
                || element.LayoutPriority < priority)
            {
                continue;
            }

            preferred = element.LayoutPriority > priority ? wish : Math.Max(preferred, wish);
            priority = element.LayoutPriority;
        }

        return preferred;
    }
}
