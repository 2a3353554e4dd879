using Game.Merge.Data;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Tools that work on other items, and items that the player uses up.</summary>
public sealed partial class MergeBoardManager
{
    /// <summary>Whether the tool does something to the item.</summary>
    private bool CanApplyBooster(BoosterItemComponent booster, MergeItemRecord target) => false;

    /// <summary>False when the drop is still to be handled.</summary>
    private bool ApplyBooster(MergeBoardCell source, MergeBoardCell target) => false;

    private void ConsumeBonus(MergeBoardCell cell)
    {
    }
}
