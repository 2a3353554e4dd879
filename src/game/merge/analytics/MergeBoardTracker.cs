using Core.Items;
using Game.Expedition.Configs;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge.Analytics;

/// <summary>Reports what happens on the merge board.</summary>
public sealed class MergeBoardTracker
{
    public void UnlockLockItem(MergeItemRecord item, string source, string? payload)
    {
    }

    public void UnlockAllLockItems()
    {
    }

    public void HintDisplayedEvent(MergeHintType type)
    {
    }

    public void HintUsedEvent(MergeHintType type)
    {
    }

    public void MergeFactoryTookItem(MergeFactoryConfig factory, MergeFactoryRecipe recipe, Transaction transaction)
    {
    }

    public void SpeedUp(
        MergeItemRecord factory,
        MergeFactoryRecipeReference recipe,
        long timeLeft,
        SpeedUpSettings settings,
        int cost,
        Transaction? transaction)
    {
    }

    public void MergeFactoryInfoPopupShow(ItemReference item)
    {
    }

    public void FactoryProductInfoPopup(MergeFactoryConfig factory)
    {
    }
}
