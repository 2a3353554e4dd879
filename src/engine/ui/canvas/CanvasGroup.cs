using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Fades its object with all below it, and switches their controls off together.</summary>
public sealed class CanvasGroup : Component, IHasAlpha
{
    /// <summary>Opacity from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether controls in it react. Others don't, though they still catch the pointer.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the pointer finds what lies in it, or passes through.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Leaves the groups above out of account.</summary>
    public bool IgnoresParents { get; set; }

    /// <summary>Whether all groups around a place let its controls react.</summary>
    public static bool IsInteractableAt(Transform place)
    {
        for (var group = Around(place); group is not null; group = group.Outer)
        {
            if (!group.IsInteractable)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>The opacity that all groups around a place give it together.</summary>
    public static float AlphaAt(Transform place)
    {
        var alpha = 1f;
        for (var group = Around(place); group is not null; group = group.Outer)
        {
            alpha *= group.Alpha;
        }

        return alpha;
    }

    internal static bool BlocksPointerAt(Transform place)
    {
        for (var group = Around(place); group is not null; group = group.Outer)
        {
            if (!group.BlocksPointer)
            {
                return false;
            }
        }

        return true;
    }

    private CanvasGroup? Outer => IgnoresParents ? null : Around(Transform.Parent);

    private static CanvasGroup? Around(Transform? place)
    {
        for (; place is not null; place = place.Parent)
        {
            if (place.SceneObject.Get<CanvasGroup>() is { IsEnabled: true } group)
            {
                return group;
            }
        }

        return null;
    }
}
