using System.Numerics;
using Core.Items;
using Core.UI.Components;
using Engine.Ui;
using Game.Common;
using Game.Location;
using Game.Merge;
using Game.Merge.UI;

namespace Game.UI;

/// <summary>What the board's manager has the screen show.</summary>
public sealed partial class MergeScreen
{
    /// <summary>The anchor at the button that brings lootboxes onto the board.</summary>
    public const string LOOTBOX_UI_ANCHOR = "lootbox_merge_button";

    private MergeBoardCell? _glowingCell;
    private Image _background = null!;
    private RectTransform _selectedMark = null!;
    private MergeBoardCellGlow _cellGlow = null!;
    private TapHint _tapHint = null!;
    private BoosterScissorsView _scissorsView = null!;
    private FloatHintsManager _hintsManager = null!;
    private InventoryGlow _inventoryGlow = null!;
    private SceneObject _uiLock = null!;
    private Transform _poolStorageContainer = null!;

    public void SetSelectedCell(AxialPosition position)
    {
        // Between the ground and the items, or it would cover their numbers; but fog and nets would cover it.
        var cell = Grid.GetCell(position)!;
        _selectedMark.SiblingIndex = cell.Item?.IsLockedOrHidden() == true ? 2 : 1;
        _selectedMark.Position = cell.Transform.Position;
        _selectedMark.SceneObject.SetActive(true);
    }

    public void ClearSelection() => _selectedMark.SceneObject.SetActive(false);

    /// <summary>Points with a tapping finger at a cell.</summary>
    public void ActivateTapHint(AxialPosition position) => _tapHint.Show(Grid.GetCell(position)!.Transform.Position);

    public void ClearTapHint() => _tapHint.Hide();

    /// <summary>Shows that the dragged item can be dropped here; the nearer to the middle, the brighter.</summary>
    public void SetGlow(MergeBoardCell targetCell, PointerEvent pointer)
    {
        if (_glowingCell != targetCell)
        {
            _glowingCell = targetCell;
            _cellGlow.Transform.SetParent(targetCell.GlowContainer, keepWorldPlace: false);
            _cellGlow.Transform.LocalPosition = Vector3.Zero;
        }

        var cell = targetCell.SceneObject.Rect;
        var fromCenter = (pointer.PositionIn(cell) - cell.Rect.Center) * 2 / cell.Size;
        _cellGlow.SetGlow(Math.Clamp(1 - fromCenter.Length(), 0, 1));
    }

    public void ClearGlow()
    {
        if (_glowingCell is not null)
        {
            _glowingCell = null;
            _cellGlow.ClearGlow();
        }
    }

    public void FlyFromLootbox(MergeBoardCell cell) => FlyFromAnchor(cell, LOOTBOX_UI_ANCHOR);

    public void FlyFromBooster(MergeBoardCell cell, ItemReference boosterItem) =>
        FlyFromAnchor(cell, $"booster_widget_{boosterItem.Guid}");

    /// <summary>Brings the dragged item into a cell from where the finger left it.</summary>
    public void ReturnFromSelected(MergeBoardCell cell) =>
        cell.FastReturnToCellAnim(DragItem.Position, DragItem.ScaleMagnitude);

    /// <summary>Shows a short text, at a cell if there is one.</summary>
    public void ShowHint(string message, MergeBoardCell? cell = null) => (cell is null
        ? _hintsManager.Show(message, DestroyToken)
        : _hintsManager.ShowWithLinking(message, cell.Transform, DestroyToken)).SafeForget();

    public void ShowInventoryFull(MergeBoardCell? cell = null) => ShowHint("ui.merge.hint.inventory_full", cell);

    public void ShowWrongItem(MergeBoardCell? cell = null) => ShowHint("ui.merge.hint.wrong_item", cell);

    public void ShowNoFreeSpace(MergeBoardCell? cell = null) => ShowHint("ui.merge.hint.no_free_space", cell);

    public void ShowEmptyStorage(MergeBoardCell? cell = null) => ShowHint("ui.merge.hint.empty_storage", cell);

    /// <summary>Shows for a moment which item has gone into the closet.</summary>
    public void ShowInventoryGlowItem(MergeBoardCell? cell, ItemReference? reference) =>
        _inventoryGlow.Show(cell?.Transform.Position, reference);

    /// <summary>Keeps the player's fingers off the whole screen.</summary>
    public void SetUILock(bool value) => _uiLock.SetActive(value);

    public Flow PlayScissors(MergeBoardCell cell) => _scissorsView.PlayAnimation(cell);

    /// <summary>Opens cells that waited for the player's level. Ends as cancelled when the screen is hidden.</summary>
    public Flow RemoveRestriction(IEnumerable<MergeBoardCell> cells) =>
        cells.Select(cell => cell.RemoveRestriction()).WhenAll().AttachToken(ShowingToken);

    private static void FlyFromAnchor(MergeBoardCell cell, string anchorId)
    {
        if (AnchorManager.TryGetAnchor(anchorId, out var anchor))
        {
            cell.FlyFromPositionAnim(anchor.GetPosition(), fast: false, bounce: true);
        }
        else
        {
            cell.BounceAppear();
        }
    }
}
