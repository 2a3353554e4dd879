using Core.Common;
using Engine.Drawing;
using Engine.Ui;

namespace Core.UI.Utils;

/// <summary>Lifts an element of the canvas above everything, veils included, where it can still be touched unless one only wants to show it.</summary>
public static class CanvasHighlightUtil
{
    /// <summary>Lifts it until <see cref="ClearHighlight"/>, which one call does for any number of these.</summary>
    public static void Highlight(
        SceneObject target, SortingLayer layer = SortingLayer.UIOverlay, int order = 0, bool isTouchable = true)
    {
        var canvas = target.Get<Canvas>();
        if (target.Get<CanvasHighlight>() is null)
        {
            var wasTouchable = target.Get<PointerTarget>() is not null;
            target.Add(new CanvasHighlight(canvas?.OverridesSorting, canvas?.SortingKey ?? default, wasTouchable));
        }

        canvas ??= target.Add<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingKey = new SortingKey(layer, order);
        if (isTouchable)
        {
            target.GetOrAdd<PointerTarget>();
        }
    }

    /// <summary>Lifts it until the result is disposed.</summary>
    public static IDisposable CreateHighlight(
        SceneObject target, SortingLayer layer = SortingLayer.UIOverlay, int order = 0, bool isTouchable = true)
    {
        Highlight(target, layer, order, isTouchable);
        return new Disposable(() => ClearHighlight(target));
    }

    /// <summary>Puts it back where it was. An element that is gone, or wasn't lifted, is left alone.</summary>
    public static void ClearHighlight(SceneObject? target)
    {
        if (target.OrNull()?.Get<CanvasHighlight>() is not { } before)
        {
            return;
        }

        before.Destroy();
        if (!before.WasTouchable)
        {
            target!.Get<PointerTarget>()?.Destroy();
        }

        if (before.Overrode is not { } overrode)
        {
            target!.Get<Canvas>()?.Destroy();
        }
        else if (target!.Get<Canvas>() is { } canvas)
        {
            canvas.OverridesSorting = overrode;
            canvas.SortingKey = before.Sorting;
        }
    }

    /// <summary>Remembers how the element lay before; without a canvas it overrode nothing.</summary>
    private sealed class CanvasHighlight(bool? overrode, SortingKey sorting, bool wasTouchable) : Component
    {
        public bool? Overrode => overrode;

        public SortingKey Sorting => sorting;

        public bool WasTouchable => wasTouchable;
    }
}
