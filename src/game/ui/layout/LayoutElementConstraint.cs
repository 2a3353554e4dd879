using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Keeps an element from asking its layout for more than this much room.</summary>
public sealed class LayoutElementConstraint : Component, ILayoutElement
{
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
        return most > 0 ? new LayoutSize(Preferred: Math.Min(most, PreferredByOthers(axis))) : default;
    }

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
