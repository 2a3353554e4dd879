/*
 * Lets the player trade at an entity on the map, from its price tooltip or by a tap on the entity
 * itself. RegisterEntity opens the tooltip once per entity, and both ways end in DoExchange. That
 * tries the trade first and looks for the reason only when it is refused.
 */
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.MapTooltips;
using Game.Meta.UI;
using Game.UI.Queue;
using ItemConfig = Game.Items.ItemConfig;

namespace Game.Expedition.Features;

/// <summary>Trades one thing for others, as often as the player can pay.</summary>
public sealed class ResourceExchangerManager : GiverManager
{
    private const float Patience = 1;

    private readonly HashSet<int> _registeredEntities = [];

    [Inject]
    private ItemConfig ItemConfig { get; set; } = null!;

    [Inject]
    private QueueWindowManager WindowManager { get; set; } = null!;

    public void RegisterEntity(Entity entity)
    {
        // Add returns false for an id that is already known, so repeated calls don't open the
        // tooltip again.
        if (_registeredEntities.Add(entity.Id))
        {
            ShowTooltip(entity);
        }
    }

    /// <summary>The price stays over the thing, also after a trade.</summary>
    public void ShowTooltip(Entity entity)
    {
        var config = entity.Get<ResourceExchanger>();
        var thing = Map.GetEntity(entity.Id)!;
        OpenTooltip(thing, new MapEnergyTooltipModel(config.Cost, OnTap(() => DoExchange(config, thing))), isPermanent: true);
    }

    public void EntityTap(Entity entity, IEntity mapEntity) => DoExchange(entity.Get<ResourceExchanger>(), mapEntity);

    public void DoExchange(ResourceExchanger config, IEntity mapEntity)
    {
        var cost = config.Cost;
        // The results and the negated cost go into one transaction: a price of 5 enters as -5
        // beside what is gained.
        if (ItemManager.Apply(CreateTransaction(mapEntity, TransactionSource.RESOURCE_EXCHANGE, [.. config.Result, cost.Negate()])))
        {
            Dispatcher.Dispatch(new ResourceExchangerEvent(mapEntity));
        }
        else if (ItemManager.Check(cost, negate: true))
        {
            // The cost alone could be paid, so the refusal is put down to a lack of room for the
            // results.
            TellOfFullBoard();
        }
        else if (cost.Reference.Equals(ItemConfig.MetaEnergy))
        {
            // Only a lack of meta energy opens a window; with any other cost the player can't pay,
            // nothing is shown.
            WindowManager.Show(new MetaEnergyInfoPopupModel(), Patience);
        }
    }
}
