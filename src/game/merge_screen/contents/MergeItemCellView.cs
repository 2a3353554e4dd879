using Core.UI.Components;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>An item without anything special: free, under a net, in fog, or a hole in the board.</summary>
public sealed partial class MergeItemCellView : MergeCellContentView<MergeItemContentModel>
{
    private ItemView Icon { get; init; } = null!;

    private MergeItemStateSwitch StateSwitch { get; init; } = null!;

    private IReadOnlyList<CellCover> Covers { get; init; } = [];

    public override void UpdateContent()
    {
        var item = Model?.Record;
        Icon.Item = item?.IsVisible() == true && !item.HasComponent<BoardHoleComponent>() ? item.Reference : null;
        if (item is not null)
        {
            StateSwitch.Execute(this, StateOf(item), CancellationToken).SafeForget();
        }
    }

    protected override void OnModelChange()
    {
        StateSwitch.Reset(MergeItemState.Undefined);
        foreach (var cover in Covers)
        {
            cover.Hide();
        }

        UpdateContent();
    }

    private static MergeItemState StateOf(MergeItemRecord item) =>
        item.IsHidden() ? MergeItemState.Hidden
        : item.IsLocked() ? MergeItemState.Locked
        : item.HasComponent<BoardHoleComponent>() ? MergeItemState.BoardHole
        : MergeItemState.Normal;
}
