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

    /// <summary>Without a chain it takes the item's own. False for an item that no board makes: there is nothing to say about it.</summary>
    public bool ShowInfo(ItemReference item, ItemInfoSource source, MergeChainConfig? chain = null)
    {
        if ((chain ?? Context.Config.GetChain(item)) is not { } stages || CreateModel(item, source, stages) is not { } model)
        {
            return false;
        }

        WindowManager.Show(model);
        if (model.FactoryConfig is { } factory)
        {
            Tracker.FactoryProductInfoPopup(factory);
        }

        return true;
    }

    /// <summary>Whether there is a window about the item: not if nothing on the board gives the first of its chain.</summary>
    public bool HasInfo(ItemReference item, MergeChainConfig chain) => CreateModel(item, default, chain) is not null;

    private ItemInfoPopupModel? CreateModel(ItemReference item, ItemInfoSource source, MergeChainConfig chain)
    {
        if (Context.Config.MergeBoard.IsBonusItem(item))
        {
            return ItemInfoPopupModel.CreateBonus(item, chain, source);
        }

        var firstItem = chain.Stages[0].Item;
        if (Context.Config.GetStorageFor(firstItem) is { } storage)
        {
            return ItemInfoPopupModel.Create(item, chain, storage, source);
        }

        var factory = Context.Config.MergeBoard.Factories.FirstOrDefault(
            factory => factory.Recipes.Any(recipe => recipe.Result.Equals(firstItem)));
        return factory is null ? null : ItemInfoPopupModel.CreateFactory(item, chain, factory, source);
    }
}
