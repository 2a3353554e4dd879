/*
 * Holds the buildings that the upgrade window can leaf through and the data it shows for each.
 * ShowUpgradePopup calls SelectUpgradableBuildings first and then sets _currentEntity, from which
 * SwitchToBuilding moves along the sorted list and dispatches the new building's data. That data
 * is cached by entity id until the next popup clears it.
 */
using Core.Items;
using Game.Buildings.Components;
using Game.Buildings.UI;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Meta.Buildings;
using Game.Requirements;
using Game.TamselECS;

namespace Game.Buildings;

/// <summary>Knows the buildings that can become better now, and what each costs.</summary>
public sealed partial class UpgradeBuildingController
{
    private readonly Dictionary<int, UpgradeBuildingData> _buildingData = [];
    private readonly List<Entity> _sortedBuildings = [];
    /// <summary>
    /// Made on first use, then kept for later popups until Dispose releases it.
    /// </summary>
    private Filter? _upgradableBuildings;
    private Entity? _currentEntity;

    [Inject]
    private ItemCostManager ItemCostManager { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private PlayerItems ItemConfig { get; set; } = null!;

    public void SwitchToNextBuilding() => SwitchToBuilding(1);

    public void SwitchToPrevBuilding() => SwitchToBuilding(-1);

    /// <summary>Shows the building before or after the present one, round and round.</summary>
    public void SwitchToBuilding(int direction)
    {
        if (_currentEntity is not { } current || _sortedBuildings.Count == 0)
        {
            return;
        }

        // Goes by id and not by position, so it also works when the present building isn't in the
        // list. With ids 3, 7 and 12, a step forward from 12 finds nothing greater and wraps to 3,
        // and a step back from 3 wraps to 12.
        _currentEntity = direction < 0
            ? _sortedBuildings.FindLast(building => building.Id < current.Id) ?? _sortedBuildings[^1]
            : _sortedBuildings.Find(building => building.Id > current.Id) ?? _sortedBuildings[0];
        Dispatcher.Dispatch(new BuildingEvent(BuildingEvent.BUILDING_SWITCHED, GetOrCreateBuildingData(_currentEntity)));
    }

    private void SelectUpgradableBuildings()
    {
        _upgradableBuildings ??= EcsController.CreateFilter<IsBuilding>()
            .Include<Upgradable>().Include<BuildingInfo>().Exclude<Busy>().Exclude<InProcess>();
        _upgradableBuildings.GetEntities(_sortedBuildings);
        // The filter sees only components, so locks and requirements are checked here, once for
        // each opening of the popup.
        _sortedBuildings.RemoveAll(building => !IsAllowed(building));
        // SwitchToBuilding needs ascending ids: Find and FindLast give the nearest neighbour only
        // in this order.
        _sortedBuildings.Sort(static (first, second) => first.Id.CompareTo(second.Id));
    }

    /// <summary>
    /// An entity that the map doesn't know yields null, which isn't false, so it is refused. A
    /// missing requirement component counts as fulfilled.
    /// </summary>
    private bool IsAllowed(Entity building) =>
        Context.Model!.Map!.GetEntity(building.Id)?.IsLocked(Context) == false
        && (!building.TryGet<InteractionRequirement>(out var interaction) || RequirementChecker.Check(interaction.Requirements))
        && (!building.TryGet<UpgradeRequirement>(out var upgrade) || RequirementChecker.Check(upgrade.Requirements));

    private UpgradeBuildingData GetOrCreateBuildingData(Entity entity)
    {
        if (!_buildingData.TryGetValue(entity.Id, out var data))
        {
            _buildingData.Add(entity.Id, data = CreateBuildingData(entity));
        }

        // Done for cached data too, since the player may have bought or given something since it
        // was made.
        var given = Context.Model!.Record.GetCollectedItems(data.MapEntity.InstanceId);
        foreach (var item in data.Items)
        {
            item.Current = ItemManager.Get<ConsumablePack>(item.Required.Reference);
            item.IsCollected = given.Contains(item.Required.Reference);
        }

        return data;
    }

    private UpgradeBuildingData CreateBuildingData(Entity entity)
    {
        // Only ConsumablePacks of the cost get a place in the window; without an InteractionCost
        // the list is empty.
        var packs = entity.TryGet<InteractionCost>(out var cost) ? cost.Packs.OfType<ConsumablePack>() : [];
        // IndexOf gives -1 for a building that isn't in the list, which Max turns into the first
        // place.
        return new UpgradeBuildingData(
            entity,
            Context.Model!.Map!.GetEntity(entity.Get<EntityLink>().InstanceId)!,
            Math.Max(0, _sortedBuildings.IndexOf(entity)),
            [.. packs.Select(pack => new BuildingItemData(pack, new ConsumablePack(ItemConfig.Coin, ItemCostManager.GetPrice(pack.Reference))))]);
    }
}
