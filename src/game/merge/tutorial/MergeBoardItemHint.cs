/*
 * Keeps one board item highlighted and locked against dragging while the hint is open. Hold and
 * Release are a pair that acts on the current CellView. After a selection or a change of amounts,
 * Follow compares that cell with the remembered item, and either moves the hint to the item's new
 * cell or closes it. Dispose releases the last cell and ends the listening.
 */
using System.Numerics;
using Core.Items;
using Core.UI.Components;
using Core.UI.Utils;
using Game.HardHints;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge.Tutorial;

/// <summary>Asks the player to tap an item of the board. It follows the item to another cell, and goes with it.</summary>
public sealed class MergeBoardItemHint : CharacterBubbleHardHintModelBase, IEventListener
{
    /// <summary>
    /// The item, not the cell, is what the hint is about; it stays the same while CellView changes.
    /// </summary>
    private readonly MergeItemRecord _item;
    private bool _isOver;

    /// <summary>
    /// The cell must hold an item, since Follow searches the board for it later.
    /// </summary>
    public MergeBoardItemHint(MergeBoardCell cell, string hintKey, HintArrowLook? arrowLook = null)
        : base(hintKey)
    {
        _item = cell.Item!;
        CellView = cell;
        CustomArrowLook = arrowLook;
        Hold();
    }

    public MergeBoardCell CellView { get; private set; }

    public HintArrowLook? CustomArrowLook { get; }

    /// <summary>False keeps the item above the veil for the next hint.</summary>
    public bool ClearHighlight { get; set; } = true;

    public override Vector3 AnchorPosition => CellView.CenterAnchor.GetCenter();

    public override HintArrowLook ArrowLook => CustomArrowLook ?? base.ArrowLook;

    bool IEventListener.IsListenerActive => !_isOver;

    bool IEventListener.IsListenerKilled => _isOver;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private IHardHintsManager HardHintsManager { get; set; } = null!;

    public override void Dispose()
    {
        // Ends the listening before the cell is released.
        _isOver = true;
        Release(ClearHighlight);
        base.Dispose();
    }

    // Whatever is dropped is selected then, and whatever goes changes an amount.
    [EventHandler(MergeItemEvent.SELECTED)]
    [EventHandler(ItemEvent.CHANGE)]
    private void Follow()
    {
        // Both events also come for other items; nothing is to be done while ours is still in its
        // cell.
        if (CellView.Item == _item)
        {
            return;
        }

        if (BoardManager.FindCell(_item) is { } cell)
        {
            // Must come before CellView changes, or the old cell would stay locked and lit.
            // ClearHighlight is not asked here, as it only concerns the end of the hint.
            Release(clearHighlight: true);
            CellView = cell;
            Hold();
        }
        else
        {
            HardHintsManager.CloseHint();
        }
    }

    private void Hold()
    {
        CanvasHighlightUtil.Highlight(CellView.SceneObject);
        CellView.LockDrag(true);
    }

    /// <summary>
    /// The drag lock goes in either case; only the highlight can be left on.
    /// </summary>
    private void Release(bool clearHighlight)
    {
        if (CellView.IsAlive())
        {
            CellView.LockDrag(false);
            if (clearHighlight)
            {
                CanvasHighlightUtil.ClearHighlight(CellView.SceneObject);
            }
        }
    }
}
