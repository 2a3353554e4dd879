/*
 * Runs the rounds of production buildings, with one process per entity id as the state of a round.
 * RegisterEntity picks the display that fits that state: the price if there is no process, a timer
 * while it runs, the result once its time is over. A tap on the price leads to TryStartProduction,
 * which charges the cost and starts the process; the EXPIRED event brings up the result;
 * CollectResult gives the products, removes the process and shows the price again. Beside this,
 * UpdateAdvice keeps an arrow at buildings that were never used and can be paid for.
 */
using Core.Items;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Events;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.Tooltips;
using Game.Expedition.UI;
using Game.Location;
using Game.Meta.Buildings;
using Game.Processes;
using Game.Search;
using Game.TamselECS;

namespace Game.Expedition.Features;

/// <summary>Leads each production building round: its price, the time that the work takes, the product, and the price again.</summary>
public sealed class ProductionBuildingManager : GiverManager, IDisposable
{
    /// <summary>
    /// By entity id. Events reach only the buildings in here, so RegisterEntity has to come first.
    /// </summary>
    private readonly Dictionary<int, ProductionBuilding> _observedEntities = [];
    /// <summary>
    /// By entity id, at most one arrow each. A hidden arrow may still be in here, which keeps
    /// UpdateAdvice from showing another.
    /// </summary>
    private readonly Dictionary<int, MapArrowModel> _adviceModels = [];

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private EntityExternalProcessManager ProcessManager { get; set; } = null!;

    [Inject]
    private ProcessInlayController ProcessInlayController { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    private ProductionBuildingTutorialRecord Tutorial => LocationRecord.GetCustom<ProductionBuildingTutorialRecord>();

    public void RegisterEntity(Entity entity)
    {
        var building = entity.Get<ProductionBuilding>();
        // A known id ends the call, so registering an entity again doesn't open its display twice.
        if (!_observedEntities.TryAdd(entity.Id, building))
        {
            return;
        }

        var thing = Map.GetEntity(entity.Id)!;
        if (!ProcessManager.TryGetProcessItem(entity.Id, out var process))
        {
            DisplayCostTooltip(thing, building);
            return;
        }

        // This comes before Remaining is read, so that the choice below already reflects the
        // duration in the building's config.
        ProcessManager.Limit(process, building.Duration);
        if (process.Remaining < 1)
        {
            DisplayResultTooltip(thing, building);
        }
        else
        {
            DisplayInlay(thing, building, process);
        }
    }

    public long GetTimeLeft(int id) => ProcessManager.GetProcessRemaining(id);

    public void TryStartProduction(int id)
    {
        // A finished process counts too: it stays until CollectResult removes it, so no new round
        // can be paid for while a product is waiting.
        if (ProcessManager.HasProcess(id) || !TryFind<ProductionBuilding>(id, out var thing, out var building))
        {
            return;
        }

        // Marked before the payment, so even an attempt that fails for lack of resources ends the
        // advice for this building. UpdateAdvice then takes the arrow away.
        Tutorial.MarkCompleted(id);
        UpdateAdvice(thing, building);
        // Spending is a transaction of negated packs: a cost of 20 is applied as -20.
        var price = building.Cost.Negate().ToList();
        if (!ItemManager.Apply(new Transaction(price, TransactionSource.PRODUCTION)))
        {
            var entity = EcsController.GetEntity(id);
            // Names the first pack that the player can't afford, or the first of the price if each
            // passes the check alone. The packs are negated already, hence negate: false here,
            // while UpdateAdvice checks the plain cost with negate: true.
            entity.Add(new LackOfResources(price.Find(pack => !ItemManager.Check(pack, negate: false)) ?? price[0]));
            entity.Add<InteractionFailed>();
            return;
        }

        var process = ProcessManager.StartProcess(id, thing.EntityConfig.Id, building.Duration);
        CloseTooltip(thing);
        DisplayInlay(thing, building, process);
    }

    public void CollectResult(int id)
    {
        // TryGive must stay last, because it hands out the products and may run only when the
        // other checks have passed. If it fails, the process and its tooltip remain, and the
        // player can tap again.
        if (!ProcessManager.TryGetProcessItem(id, out var process)
            || process.Remaining > 0
            || !TryFind<ProductionBuilding>(id, out var thing, out var building)
            || !TryGive(CreateTransaction(thing, TransactionSource.PRODUCTION, [.. building.ExtraProducts, building.MainProduct])))
        {
            return;
        }

        // The process has to go before the next round, since TryStartProduction refuses while
        // there is one.
        ProcessManager.RemoveProcess(id);
        CloseTooltip(thing);
        DisplayCostTooltip(thing, building);
    }

    public void Dispose() => _observedEntities.Clear();

    [EventHandler(EntityExternalProcessEvent.EXPIRED)]
    private void OnProcessExpired(EntityExternalProcessItem process)
    {
        // The event comes for processes of other things as well, and for buildings not registered
        // yet. Those are skipped here; RegisterEntity shows a finished result by itself.
        if (_observedEntities.TryGetValue(process.Key, out var building) && Map.GetEntity(process.Key) is { } thing)
        {
            DisplayResultTooltip(thing, building);
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnAmountChanged()
    {
        // UpdateAdvice changes _adviceModels but not the dictionary that is walked here, so the
        // loop stays valid.
        foreach (var (id, building) in _observedEntities)
        {
            if (Map.GetEntity(id) is { } thing)
            {
                UpdateAdvice(thing, building);
            }
        }
    }

    // The player has other plans. The arrows stay remembered, so they don't come back as soon as the search is over.
    [EventHandler(SearchEvent.PERFORMED)]
    private void OnSearched()
    {
        foreach (var arrow in _adviceModels.Values)
        {
            AdvisorController.HideMarker(arrow);
        }
    }

    private void DisplayCostTooltip(IEntity thing, ProductionBuilding building)
    {
        var id = thing.InstanceId;
        // The tooltip shows one pack, the first ConsumablePack of the cost. First throws if there
        // is none, so a building's cost must contain one.
        var price = building.Cost.OfType<ConsumablePack>().First();
        // The callback keeps the id and not the entity: TryStartProduction looks the entity up
        // again at the tap, and does nothing if it isn't found.
        OpenTooltip(thing, new ProductionCostTooltipModel(price, OnTap(() => TryStartProduction(id)), thing), isPermanent: true);
        UpdateAdvice(thing, building);
    }

    /// <summary>Points at a building that the player has never used, as soon as they can pay for it.</summary>
    private void UpdateAdvice(IEntity thing, ProductionBuilding building)
    {
        var id = thing.InstanceId;
        if (Tutorial.IsCompleted(id) || !ItemManager.Check(building.Cost, negate: true))
        {
            // The arrow is forgotten as well as hidden. With a cost of 20, falling to 15 removes
            // it, and reaching 20 again makes a new one, as long as the building is unused.
            if (_adviceModels.Remove(id, out var earlier))
            {
                AdvisorController.HideMarker(earlier);
            }
        }
        else if (!_adviceModels.ContainsKey(id) && thing.TryGetPivot(PivotType.Hint, out var pivot))
        {
            // Without a Hint pivot this isn't reached and nothing is remembered, so the next
            // change of items tries again.
            var arrow = new MapArrowModel(this, pivot, duration: 0, hard: true, rotation: 0) { GivesWay = true };
            _adviceModels.Add(id, arrow);
            AdvisorController.ShowMarker(arrow);
        }
    }

    private void DisplayInlay(IEntity thing, ProductionBuilding building, EntityExternalProcessItem process) =>
        ProcessInlayController.Show(new EntityProcessInlayModel(
            thing.InstanceId, process, thing.GetPivot(PivotType.Timer), thing, showFreeButton: true, building.Duration));

    private void DisplayResultTooltip(IEntity thing, ProductionBuilding building)
    {
        var id = thing.InstanceId;
        OpenTooltip(
            thing, new MapProductionTooltipReadyModel(building.MainProduct, OnTap(() => CollectResult(id))), isPermanent: true);
    }
}
