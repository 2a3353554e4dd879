using Engine.Ui;
using Game.Look;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>The panel below the board: what the selected item is, and what can be done with it.</summary>
public sealed class ItemInfoTooltip : Component
{
    public static ItemInfoTooltip Build(Ui place) => place.Card().Add<ItemInfoTooltip>();

    /// <summary>None empties the panel.</summary>
    public void SetItem(MergeItemRecord? item)
    {
    }

    /// <summary>The item has changed; if it is the shown one, it is shown anew.</summary>
    public void UpdateItem(MergeItemRecord item)
    {
    }
}
