/*
 * Runs a factory from the first ingredient to the finished product. A drop arrives in
 * AddToFactory, which gathers ingredients in the FactoryItemComponent until they match a recipe
 * completely, and StartFactory then begins the craft. SpeedUpFactory can end it early, and
 * TryCollectFactoryResult puts the product into a free cell. CanAddToFactory answers beforehand,
 * for the glow during a drag, whether an ingredient would be taken.
 */
using Bank;
using Core.Common.Extensions;
using Core.Common.Scopes;
using Core.Items;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.Processes.Speedup;
using Game.Tutorial;

namespace Game.Merge;

/// <summary>Items that make others out of what is dropped onto them.</summary>
public sealed partial class MergeBoardManager
{
    private const string FactorySource = "factory";

    /// <summary>
    /// AddToFactory's answer, which NotifyFactoryStatus turns into a hint over the factory; Success
    /// shows none.
    /// </summary>
    public enum FactoryInteractionStatus
    {
        Success = 0,
        NotSuitableItem = 1,
        Busy = 2,
    }

    /// <summary>Coins for finishing now what a factory makes. Shortly before the end, and before players know how, it's free.</summary>
    public int GetSpeedUpCost(FactoryItemComponent factory, MergeFactoryRecipe recipe) =>
        factory.TimeLeft > (long)recipe.SpeedUpSettings.FreeSpeedupInterval.TotalSeconds
        && ProfileManager.Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.MergeFactoryTutorial)
            ? SpeedupCalculator.CalculateCost(recipe.SpeedUpSettings.SpeedUpCost, factory.TimeLeft)
            : 0;

    /// <summary>Finishes now what a factory makes. Without the coins for it, the shop opens.</summary>
    public void SpeedUpFactory(MergeItemRecord factory)
    {
        if (factory.GetComponent<FactoryItemComponent>() is not { IsCrafting: true, Recipe: { } reference } component
            || Config.GetFactoryRecipe(reference) is not { } recipe)
        {
            return;
        }

        // Read before component.SpeedUp(), because the tracker is to get the time that was
        // skipped.
        var timeLeft = component.TimeLeft;
        var cost = GetSpeedUpCost(component, recipe);
        // A negative amount takes coins away: a cost of 5 becomes a pack of -5. At cost 0 there is
        // no transaction, and the craft is finished without asking ItemManager.
        var payment = cost > 0 ? new Transaction(new ConsumablePack(ItemConfig.Coin, -cost), "factory_speedup") : null;
        // Payment comes before the speed-up, so a refused one leaves the factory crafting as
        // before.
        if (payment is not null && !ItemManager.Apply(payment))
        {
            OpenBank(BankPopupModel.COIN);
            return;
        }

        component.SpeedUp();
        BoardTracker.SpeedUp(factory, reference, timeLeft, recipe.SpeedUpSettings, cost, payment);
        Dispatcher.Dispatch(new MergeFactoryEvent(MergeFactoryEvent.SPED_UP, reference));
    }

    /// <summary>
    /// Hands a running factory the Duration its recipe has in the config as the limit. A factory
    /// that isn't crafting, or whose recipe the config doesn't know, is left alone.
    /// </summary>
    private void LimitTimeLeft(MergeItemRecord item)
    {
        if (item.GetComponent<FactoryItemComponent>() is { IsCrafting: true, Recipe: { } reference } factory
            && Config.GetFactoryRecipe(reference) is { } recipe)
        {
            factory.LimitTimeLeft(recipe.Duration);
        }
    }

    /// <summary>
    /// Nothing changes until all three checks pass. Their order decides the hint: an item the
    /// factory never accepts gives NotSuitableItem even while the factory is busy.
    /// </summary>
    private FactoryInteractionStatus AddToFactory(MergeFactoryConfig factory, MergeBoardCell source, MergeBoardCell target)
    {
        var (item, component) = (source.Item!.Reference, target.Item!.GetComponent<FactoryItemComponent>()!);
        if (!factory.CanAcceptIngredient(item))
        {
            return FactoryInteractionStatus.NotSuitableItem;
        }

        if (component.IsBusy)
        {
            return FactoryInteractionStatus.Busy;
        }

        using var scope = DictionaryScope<ItemReference, int>.Create(out var counts);
        CountIngredients(component, item, counts);
        // The counts already include the dropped item: a factory holding A and B that gets another
        // A is looked up with A = 2, B = 1. An accepted ingredient is still refused if no recipe
        // is found for the whole set.
        if (factory.GetRecipe(counts) is not { } recipe)
        {
            return FactoryInteractionStatus.NotSuitableItem;
        }

        component.AddIngredient(item, recipe);
        Dispatcher.Dispatch(new MergeFactoryEvent(MergeFactoryEvent.INGREDIENT_ADDED, recipe.Reference));
        // A recipe can be found while ingredients are still missing; the craft starts only when
        // the counts match it fully.
        if (recipe.IsCompleteMatch(counts))
        {
            StartFactory(component, recipe);
        }

        // The item leaves the board only after the factory has taken it, so the refusals above
        // leave it in its cell.
        TakeOff(source);
        ClearSelection();
        target.UpdateContentView();
        return FactoryInteractionStatus.Success;
    }

    private void StartFactory(FactoryItemComponent component, MergeFactoryRecipe recipe)
    {
        // Equal ingredients become one negative pack: A, A, B gives -2 A and -1 B. The query is
        // lazy and runs when the next line spreads it, which must stay before component.Start so
        // that the ingredients are counted as they were gathered.
        var used = component.Ingredients.GroupBy(item => item).Select(group => new ConsumablePack(group.Key, -group.Count()));
        var transaction = new Transaction([.. used], FactorySource);
        component.Start(recipe);
        // Only tracked, not applied through ItemManager: the ingredients already left the board
        // when they were dropped.
        ItemTracker.TrackTransaction(transaction);
        Play(SoundConfig.FactoryWorkStart);
        Dispatcher.Dispatch(new MergeFactoryEvent(MergeFactoryEvent.CRAFT_STARTED, recipe.Reference));
    }

    private void NotifyFactoryStatus(MergeBoardCell source, MergeBoardCell target, FactoryInteractionStatus status)
    {
        if (status == FactoryInteractionStatus.NotSuitableItem)
        {
            // A refused item gets the "enough" hint if the factory already holds one like it,
            // otherwise the "no use" hint.
            var hasEnough = target.Item!.GetComponent<FactoryItemComponent>()!.Ingredients.Contains(source.Item!.Reference);
            View.ShowHint(hasEnough ? "ui.merge.factory.hint.item.enough" : "ui.merge.factory.hint.item.no.use", target);
        }
        else if (status == FactoryInteractionStatus.Busy)
        {
            View.ShowHint("ui.merge.factory.hint.busy", target);
        }
    }

    /// <summary>
    /// Makes the same checks as AddToFactory but changes nothing. Keep the two in step, or the glow
    /// will promise drops that are then refused. The target must have a FactoryItemComponent.
    /// </summary>
    private bool CanAddToFactory(MergeFactoryConfig factory, MergeItemRecord source, MergeItemRecord target)
    {
        var component = target.GetComponent<FactoryItemComponent>()!;
        if (component.IsBusy || !factory.CanAcceptIngredient(source.Reference))
        {
            return false;
        }

        using var scope = DictionaryScope<ItemReference, int>.Create(out var counts);
        CountIngredients(component, source.Reference, counts);
        return factory.GetRecipe(counts) is not null;
    }

    /// <summary>
    /// Adds to what the dictionary holds, so callers pass an empty one. The item about to be added
    /// is counted as if it were already inside.
    /// </summary>
    private static void CountIngredients(FactoryItemComponent factory, ItemReference added, Dictionary<ItemReference, int> counts)
    {
        foreach (var item in factory.Ingredients)
        {
            counts.Increment(item);
        }

        counts.Increment(added);
    }

    private void TryCollectFactoryResult(MergeBoardCell cell, FactoryItemComponent component)
    {
        if (!component.IsFinished)
        {
            return;
        }

        var item = cell.Item!;
        var factory = Config.GetFactory(item.Reference);
        // Also ends here when the item has no factory config at all. The finished craft then stays
        // in the component.
        if (factory?.GetRecipe(component.Recipe) is not { } recipe)
        {
            Log.Error($"[MergeBoardManager] FactoryRecipe {component.Recipe} not found in factory config {item.Reference}");
            return;
        }

        // The place is sought before anything is cleared: on a full board the factory keeps its
        // product, and collecting can be tried again.
        if (GetEmptyCell(cell.Position, includeOrigin: false) is not { } free)
        {
            View.ShowNoFreeSpace();
            return;
        }

        var transaction = new Transaction(new ConsumablePack(recipe.Result, 1), FactorySource);
        ItemTracker.TrackTransaction(transaction);
        component.Clear();
        var product = CreateItem(free, recipe.Result);
        free.FlyFromCellAnim(cell, fast: false, bounce: true);
        Dispatcher.Dispatch(new MergeFactoryEvent(MergeFactoryEvent.CRAFT_COMPLETED, recipe.Reference));
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.UPDATED, item));
        // OnItemAdded listens to this event too, and leaves the cell alone if it already shows the
        // product.
        Dispatcher.Dispatch(new MergeItemEvent(MergeItemEvent.ADDED_TO_FIELD, product));
        cell.UpdateContentView();
        Play(SoundConfig.FactoryItemDrop);
        BoardTracker.MergeFactoryTookItem(factory, recipe, transaction);
    }
}
