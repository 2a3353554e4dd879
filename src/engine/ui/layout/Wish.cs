/*
 * Merges what an object's enabled ILayoutElement components report into one set of numbers for
 * LineLayout. Minimum, preferred and flexible each go through their own Strongest, so they may
 * come from different components. When nothing is asked, the current size becomes the wish.
 */
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>What all components of an object together ask of a layout, in one direction.</summary>
internal readonly record struct Wish(float Min, float Preferred, float Flexible, bool KeepsSize)
{
    /// <summary>An object that asks for nothing keeps the size it has.</summary>
    public static Wish Of(RectTransform rect, Axis axis)
    {
        var min = new Strongest();
        var preferred = new Strongest();
        var flexible = new Strongest();
        var components = rect.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].IsEnabled)
            {
                continue;
            }

            var size = element.GetLayoutSize(axis);
            // A LayoutElement that keeps its size and asks for nothing itself overrules whatever
            // the other components ask.
            if (element is LayoutElement { KeepsSize: true } && size == default)
            {
                return Keep(rect, axis);
            }

            min.Hear(size.Min, element.LayoutPriority);
            preferred.Hear(size.Preferred, element.LayoutPriority);
            flexible.Hear(size.Flexible, element.LayoutPriority);
        }

        if ((min.Value ?? preferred.Value ?? flexible.Value) is null)
        {
            return Keep(rect, axis);
        }

        var least = min.Value ?? 0;
        // Preferred is raised to the minimum, so 50 and 30 become 50 and 50; LineLayout's
        // Math.Clamp would throw if they were reversed.
        return new Wish(least, Math.Max(least, preferred.Value ?? 0), flexible.Value ?? 0, KeepsSize: false);
    }

    private static Wish Keep(RectTransform rect, Axis axis)
    {
        var size = rect.Size[(int)axis];
        return new Wish(size, size, 0, KeepsSize: true);
    }

    private struct Strongest
    {
        private int _priority;

        public float? Value { get; private set; }

        public void Hear(float? value, int priority)
        {
            if (value is null || (Value is not null && priority < _priority))
            {
                return;
            }

            // A higher priority replaces, an equal one keeps the larger: 40 then 60 at priority 0
            // give 60, then 20 at priority 1 gives 20.
            Value = Value is null || priority > _priority ? value : Math.Max(Value.Value, value.Value);
            _priority = priority;
        }
    }
}
