/*
 * Shows a hint over two board cells for as long as it lives. The constructor highlights both and
 * locks dragging on the target, and Dispose undoes this. The positions are read from the cells'
 * center anchors whenever they are asked for.
 */
using System.Numerics;
using Core.UI.Components;
using Core.UI.Utils;
using Engine.Drawing;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to drag one item onto another. Only these two can be touched.</summary>
public sealed class MergeBoardDragItemHint : CharacterBubbleHardHintModelBase
{
    private const int Order = 23;

    public MergeBoardDragItemHint(MergeBoardCell sourceCell, MergeBoardCell targetCell, string hintKey)
        : base(hintKey)
    {
        SourceCell = sourceCell;
        TargetCell = targetCell;
        // Only the source may be dragged; the target has to stay where it is to receive it.
        targetCell.LockDrag(true);
        CanvasHighlightUtil.Highlight(sourceCell.SceneObject, SortingLayer.UIForeground, Order);
        CanvasHighlightUtil.Highlight(targetCell.SceneObject, SortingLayer.UIForeground, Order);
    }

    public MergeBoardCell SourceCell { get; }

    public MergeBoardCell TargetCell { get; }

    /// <summary>
    /// Halfway between the cells: centers at x 2 and 6 give 4.
    /// </summary>
    public override Vector3 AnchorPosition => (SourceCell.CenterAnchor.GetCenter() + TargetCell.CenterAnchor.GetCenter()) / 2;

    public override HintArrowLook ArrowLook => HintArrowLook.None;

    public override string BubbleSlot => "LeftTopCorner";

    public override IReadOnlyList<Vector3> Cells => [SourceCell.CenterAnchor.GetCenter(), TargetCell.CenterAnchor.GetCenter()];

    public override void Dispose()
    {
        // The source was never locked, so its highlight is all there is to undo.
        CanvasHighlightUtil.ClearHighlight(SourceCell.OrNull()?.SceneObject);
        if (TargetCell.IsAlive())
        {
            CanvasHighlightUtil.ClearHighlight(TargetCell.SceneObject);
            TargetCell.LockDrag(false);
        }

        base.Dispose();
    }
}
