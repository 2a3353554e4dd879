/*
 * On the SETUPED signal, goes through the location configs, gets the expedition model of each by
 * its ID and registers providers for its items, prices and chest items. The item providers keep
 * the model and read its record on each access, while prices are copied from the config at this
 * moment.
 */
using Core.Common;
using Core.Items;
using Game.Location;

namespace Game.Expedition;

/// <summary>Registers the items and prices of every location at the start.</summary>
public sealed class ExpeditionItemProviders
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private ItemCostManager ItemCostManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [EventHandler(ApplicationEventSignal.SETUPED)]
    private void InitializeItemProviders()
    {
        foreach (var model in LocationManager.Configs.Select(config => LocationManager.Get<IExpeditionModel>(config.ID)!))
        {
            // A location whose list is empty registers no provider of that kind.
            if (model.Config.Items.Count > 0)
            {
                ItemManager.Register(new ExpeditionItemProvider(model));
            }

            if (model.Config.ItemsCosts.Count > 0)
            {
                ItemCostManager.Register(new ExpeditionItemCostProvider(model.Config));
            }

            if (model.Config.RewardChestItems.Count > 0)
            {
                ItemManager.Register(new RewardChestItemProvider(model));
            }
        }
    }
}
