/*
 * Draws a plain item by its record: UpdateContent sets the icon and runs the state switch, which
 * shows or removes the covers.
 */
using Core.UI.Components;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>An item without anything special: free, under a net, in fog, or a hole in the board.</summary>
public sealed partial class MergeItemCellView : MergeCellContentView<MergeItemContentModel>
{
    private ItemView _icon = null!;
    private MergeItemStateSwitch _stateSwitch = null!;
    private IReadOnlyList<CellCover> _covers = [];

    public override void UpdateContent()
    {
        var item = Model?.Record;
        // A hole gets no icon, as its cover is the whole picture.
        _icon.Item = item?.IsVisible() == true && !item.HasComponent<BoardHoleComponent>() ? item.Reference : null;
        if (item is not null)
        {
            _stateSwitch.Execute(this, StateOf(item), CancellationToken).SafeForget();
        }
    }

    protected override void OnModelChange()
    {
        // A new item must not inherit the net or fog of the last one, so covers vanish at once,
        // even in the middle of leaving.
        _stateSwitch.Reset(MergeItemState.Undefined);
        foreach (var cover in _covers)
        {
            cover.Hide();
        }

        UpdateContent();
    }

    /// <summary>
    /// Hidden wins over locked, and both win over a hole.
    /// </summary>
    private static MergeItemState StateOf(MergeItemRecord item) =>
        item.IsHidden() ? MergeItemState.Hidden
        : item.IsLocked() ? MergeItemState.Locked
        : item.HasComponent<BoardHoleComponent>() ? MergeItemState.BoardHole
        : MergeItemState.Normal;
}
