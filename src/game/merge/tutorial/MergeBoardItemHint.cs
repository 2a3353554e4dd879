using System.Numerics;
using Core.UI.Components;
using Core.UI.Utils;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to tap an item of the board.</summary>
public sealed class MergeBoardItemHint : CharacterBubbleHardHintModelBase
{
    public MergeBoardItemHint(MergeBoardCell cell, string hintKey, HintArrowLook? arrowLook = null)
        : base(hintKey)
    {
        CellView = cell;
        CustomArrowLook = arrowLook;
        CanvasHighlightUtil.Highlight(cell.SceneObject);
        cell.LockDrag(true);
    }

    public MergeBoardCell CellView { get; }

    public HintArrowLook? CustomArrowLook { get; }

    /// <summary>False keeps the item above the veil for the next hint.</summary>
    public bool ClearHighlight { get; set; } = true;

    public override Vector3 AnchorPosition => CellView.CenterAnchor.GetCenter();

    public override HintArrowLook ArrowLook => CustomArrowLook ?? base.ArrowLook;

    public override void Dispose()
    {
        if (CellView.IsAlive())
        {
            CellView.LockDrag(false);
            if (ClearHighlight)
            {
                CanvasHighlightUtil.ClearHighlight(CellView.SceneObject);
            }
        }

        base.Dispose();
    }
}
