using Core.Items;
using Core.UI.Components.Window;
using Game.Merge.Analytics;
using Game.Merge.Configs;
using Game.Merge.Extensions;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Opens the window that explains an item: where it comes from and what it becomes.</summary>
public sealed class MergeItemInfoManager
{
    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeBoardTracker Tracker { get; set; } = null!;

    /// <summary>Without a chain it takes the item's own, which it must have.</summary>
    public void ShowInfo(ItemReference item, ItemInfoSource source, MergeChainConfig? chain = null)
    {
        chain ??= Context.Config.GetChain(item)!;
        if (Context.Config.MergeBoard.IsBonusItem(item))
        {
            WindowManager.Show(ItemInfoPopupModel.CreateBonus(item, chain, source));
            return;
        }

        var firstItem = chain.Stages[0].Item;
        if (Context.Config.GetStorageFor(firstItem) is { } storage)
        {
            WindowManager.Show(ItemInfoPopupModel.Create(item, chain, storage, source));
        }
        else if (Context.Config.MergeBoard.Factories.FirstOrDefault(Makes) is { } factory)
        {
            WindowManager.Show(ItemInfoPopupModel.CreateFactory(item, chain, factory, source));
            Tracker.FactoryProductInfoPopup(factory);
        }

        bool Makes(MergeFactoryConfig factory) => factory.Recipes.Any(recipe => recipe.Result.Equals(firstItem));
    }
}
