using Core.UI.ModuleInjection;
using Game.Look;

namespace Core.Admin;

/// <summary>Where the buttons of tools lie.</summary>
public static class AdminTool
{
    public const float Diameter = 100;

    /// <summary>Puts a tool at the right edge of the screen, so far above its middle.</summary>
    public static void PlaceAtEdge(this UIModule tool, float height)
    {
        var place = tool.SceneObject.Rect;
        place.AnchorMin = place.AnchorMax = place.Pivot = new(1, 0.5f);
        place.AnchoredPosition = new(-Sizes.SmallGap, height);
    }
}
