/*
 * Finds two anchors by id while the hint is built, keeps the one to point at, and highlights the
 * scene object of the other until Dispose. Subclasses supply the ids and the look of the arrow.
 */
using System.Numerics;
using Core.UI.Components;
using Core.UI.Utils;
using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Points at an anchor of the screen, which must be there already, and lifts an element above the veil.</summary>
public abstract class AnchorHint : CharacterBubbleHardHintModelBase
{
    private readonly IAnchorTransform _pointed;
    private readonly SceneObject _lifted;

    protected AnchorHint(string hintKey, string pointedAnchor, string liftedAnchor)
        : base(hintKey)
    {
        // Both lookups come before the highlight, so a missing anchor throws while nothing is
        // lifted yet.
        _pointed = Find(pointedAnchor);
        _lifted = Find(liftedAnchor).GetTransform().SceneObject;
        CanvasHighlightUtil.Highlight(_lifted);
    }

    /// <summary>
    /// Asked of the anchor at each read, not remembered from the constructor.
    /// </summary>
    public override Vector3 AnchorPosition => _pointed.GetCenter();

    public override void Dispose()
    {
        CanvasHighlightUtil.ClearHighlight(_lifted.OrNull());
        base.Dispose();
    }

    private static IAnchorTransform Find(string id) => AnchorManager.TryGetAnchor<IAnchorTransform>(id, out var anchor)
        ? anchor
        : throw new InvalidOperationException($"There is nothing called {id} to point at.");
}
