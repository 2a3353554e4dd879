/*
 * Reports factory work to KTS: crafts started, products taken out, speed-ups and information
 * popups. The public methods are called directly, whereas OnCraftStarted is run by the
 * CRAFT_STARTED event. Recipes are looked up in the board config of the current Context, which
 * must know them.
 */
using Core.Items;
using Game.Expedition.Configs;
using Game.Merge.Configs;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Processes.Speedup;

namespace Game.Merge.Analytics;

/// <summary>What factories do, and what players want to know about them.</summary>
public sealed partial class MergeBoardTracker
{
    /// <summary>The player has taken a product out.</summary>
    public void MergeFactoryTookItem(MergeFactoryConfig factory, MergeFactoryRecipe recipe, Transaction transaction) =>
        KTS.LogEvent("factory_item_receive", new()
        {
            ["factory_name"] = NameOf(factory.FactoryItem),
            ["recipe_id"] = recipe.Reference.AssetName,
            ["payload"] = transaction.Payload,
        });

    /// <summary>The player didn't want to wait. Without a payment it was free.</summary>
    public void SpeedUp(
        MergeItemRecord factory,
        MergeFactoryRecipeReference recipe,
        long timeLeft,
        SpeedUpSettings settings,
        int cost,
        Transaction? payment)
    {
        // Comes first because a recipe that the config lacks throws here, before anything is
        // logged. The config supplies the full duration, as timeLeft holds only the rest.
        var duration = Context.Config.MergeBoard.GetFactoryRecipe(recipe)!.Duration;
        // One speed-up makes two reports: this one about the factory, then a general one whose
        // name depends on the payment.
        KTS.LogEvent("factory_speedup", WithPayload(payment?.Payload, new()
        {
            ["factory_name"] = NameOf(factory.Reference),
            ["recipe_id"] = recipe.AssetName,
        }));
        // timer_cost is the cost passed in, while total_cost is worked out for the whole duration:
        // with 30 left of 120, timer_duration is 30 and total_cost is the price of 120.
        KTS.LogEvent(payment is null ? "speedup_free" : "speedup_coins", WithPayload(payment?.Payload, new()
        {
            ["object_id"] = factory.Id,
            ["object_type"] = "Factory",
            ["object_name"] = recipe.AssetName,
            ["timer_duration"] = timeLeft,
            ["total_duration"] = duration,
            ["timer_cost"] = cost,
            ["total_cost"] = SpeedupCalculator.CalculateCost(settings.SpeedUpCost, duration),
        }));
    }

    public void MergeFactoryInfoPopupShow(ItemReference item) => TrackFactoryEvent("factory_info_show", item);

    /// <summary>The player reads about what the factory makes.</summary>
    public void FactoryProductInfoPopup(MergeFactoryConfig factory) =>
        TrackFactoryEvent("factory_info_item_show", factory.FactoryItem);

    /// <summary>
    /// The event brings just the recipe, so the factory is found through it.
    /// </summary>
    [EventHandler(MergeFactoryEvent.CRAFT_STARTED)]
    private void OnCraftStarted(MergeFactoryRecipeReference recipe) => KTS.LogEvent("factory_work_start", new()
    {
        ["factory_name"] = NameOf(Context.Config.MergeBoard.GetFactory(recipe)!.FactoryItem),
        ["recipe_id"] = recipe.AssetName,
    });

    private void TrackFactoryEvent(string name, ItemReference factoryItem) =>
        KTS.LogEvent(name, new() { ["factory_name"] = NameOf(factoryItem) });
}
