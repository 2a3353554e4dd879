using Core.UI.Components;
using Core.UI.Utils;

namespace Game.Tutorial.Utils;

/// <summary>Lifts elements above the veil, where the player can use them, until the result is disposed.</summary>
public static class HighlightUtil
{
    /// <summary>The frame around the board's selected cell.</summary>
    private const string SelectionFrame = "Merge Selection Mark";

    public static IDisposable HighlightAnchor(string id) => AnchorManager.GetAnchor(id) is IAnchorTransform anchor
        ? CanvasHighlightUtil.CreateHighlight(anchor.GetTransform().SceneObject)
        : throw new InvalidOperationException($"Anchor '{id}' is not transform or not found");

    public static IDisposable HighlightMergeSelectionFrame() => HighlightAnchor(SelectionFrame);
}
