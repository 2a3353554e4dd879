using System.Numerics;
using Engine.Text;
using Engine.Ui;

namespace Core.UI.Components.RTL;

/// <summary>
/// Mirrors the places of everything on the object, but no picture. Left alone are lists' entries and whatever has an
/// <see cref="RTLComponent"/> of its own, which arrange themselves, and what is <see cref="LeftToRight"/>.
/// </summary>
public sealed class RTLPage : RTLComponent
{
    /// <summary>Has a view turn round like the page that it is about to be put on, if that place is on one.</summary>
    public static void Join(SceneObject view, Transform place)
    {
        if (place.SceneObject.GetInParents<RTLPage>() is not null && !IsLeftToRight(place) && view.Get<RTLComponent>() is null)
        {
            view.Add<RTLPage>();
        }
    }

    protected override void Validate(bool rtl)
    {
        if (!IsLeftToRight(Transform))
        {
            Mirror(Transform, rtl);
        }
    }

    private static bool IsLeftToRight(Transform? place) =>
        place is not null && (place.SceneObject.Get<LeftToRight>() is not null || IsLeftToRight(place.Parent));

    private static void Mirror(Transform page, bool rtl)
    {
        var layout = page.SceneObject.Get<LayoutGroup>();
        if (layout is not null)
        {
            layout.IsMirrored = rtl;
        }

        if (page.SceneObject.Get<ListView>() is not null)
        {
            return;
        }

        foreach (var child in page.Children)
        {
            if (layout is null)
            {
                Mirror((RectTransform)child);
            }

            if (child.SceneObject.Get<Label>() is { } label)
            {
                label.Align = Mirror(label.Align);
            }

            if (child.SceneObject.Get<RTLComponent>() is null && child.SceneObject.Get<LeftToRight>() is null)
            {
                Mirror(child, rtl);
            }
        }
    }

    private static void Mirror(RectTransform place)
    {
        var (min, max) = (place.AnchorMin, place.AnchorMax);
        place.AnchorMin = min with { X = 1 - max.X };
        place.AnchorMax = max with { X = 1 - min.X };
        place.Pivot = place.Pivot with { X = 1 - place.Pivot.X };
        place.AnchoredPosition *= new Vector2(-1, 1);
    }

    private static TextAlign Mirror(TextAlign align) => align switch
    {
        TextAlign.Left => TextAlign.Right,
        TextAlign.Right => TextAlign.Left,
        _ => align,
    };
}
