/*
 * Runs the cycle of ripe, priced, harvested and growing for harvestables, with the moment of
 * ripeness kept in HarvestableRecord. RegisterEntity and Initialize bring things in, and Tick
 * watches those that grow and calls ShowRewardTooltip when their time has come. A tap on that
 * permanent tooltip leads through ReadyTap to ShowPrice, and a tap on the price to CollectReward,
 * which trades, saves the next moment and lets the thing grow again. IsRipe guards each of these
 * steps, so late or repeated calls do nothing.
 */
using Core.Common;
using Core.Common.Scopes;
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.Search.Model;
using Game.Processes;
using Game.Search;
using Game.Search.Strategy;

namespace Game.Expedition.Features;

/// <summary>Lets things grow again after each harvest. What is ripe says so, and gives way to its price when it is tapped.</summary>
public sealed class HarvestableManager : GiverManager, IProcessManager, ITick
{
    /// <summary>
    /// Price, rewards and growing time are read from here by direct index, so a thing must be
    /// registered or resumed before it is shown or harvested.
    /// </summary>
    private readonly Dictionary<int, HarvestableGenerator> _configCache = [];
    /// <summary>
    /// Things that still grow; ripe ones leave, so Tick has nothing to do when it is empty.
    /// </summary>
    private readonly HashSet<int> _generating = [];
    private bool _initialized;
    private bool _disposed;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private InteractionSoundManager InteractionSoundManager { get; set; } = null!;

    private HarvestableRecord Record => LocationRecord.HarvestableRecord;

    /// <summary>What the player has never harvested is ripe.</summary>
    public void RegisterEntity(int entityId)
    {
        if (!Record.Items.ContainsKey(entityId) && TryFind<HarvestableGenerator>(entityId, out var thing, out var config))
        {
            // Config and record must be there before the tooltip, which looks up both. A ripening
            // time of now already counts as ripe.
            _configCache[entityId] = config;
            Record.Create(entityId, TimeMachine.NowUnixSeconds());
            ShowRewardTooltip(thing);
        }
    }

    public void Initialize()
    {
        _initialized = true;
        var now = TimeMachine.NowUnixSeconds();
        // With the clock at 1000 and a growing time of 60, a saved 5000 is cut to 1060, while 1030
        // stays.
        Resume<HarvestableGenerator>(Record.Items.Keys, (thing, config) =>
        {
            var item = Record.Items[thing.InstanceId];
            _configCache[thing.InstanceId] = config;

            // The clock may have been set back: nobody waits longer than the whole time.
            item.Update(Math.Min(item.Timestamp, now + config.GenerationTime));
            if (IsRipe(thing.InstanceId))
            {
                ShowRewardTooltip(thing);
            }
            else
            {
                _generating.Add(thing.InstanceId);
                UpdateEntityState(thing, readyToHarvest: false);
            }
        });
    }

    public void Tick()
    {
        if (!_initialized || _disposed || _generating.Count == 0)
        {
            return;
        }

        // Gathered first, because the set can't be changed while it is being walked.
        using var scope = ListScope<int>.Create(out var ripe);
        foreach (var id in _generating)
        {
            // An id without a record is dropped as well; ShowRewardTooltip then shows nothing,
            // since IsRipe is false for it.
            if (!Record.Items.ContainsKey(id) || IsRipe(id))
            {
                ripe.Add(id);
            }
        }

        foreach (var id in ripe)
        {
            _generating.Remove(id);
            if (Map.GetEntity(id) is { } thing)
            {
                ShowRewardTooltip(thing);
            }
        }
    }

    public void EntityTap(Entity entity, IEntity mapEntity)
    {
        // A tap can come before the system has registered the thing. For a known one this does
        // nothing.
        RegisterEntity(entity.Id);
        // This class opens a permanent tooltip just for ripe things, so this tap asks for the
        // price.
        if (MapTooltipController.HasPermanentTooltip(mapEntity))
        {
            ReadyTap(mapEntity);
        }
        else if (IsRipe(entity.Id))
        {
            // Its price is shown, or just about to go.
            CollectReward(mapEntity);
        }
        else if (MapTooltipController.GetActiveTooltip(mapEntity) is null)
        {
            var model = HarvestableTooltipModel.CreateGenerating(GetItems(entity.Id), Record.Items[entity.Id].Timestamp);
            OpenTooltip(mapEntity, model, isPermanent: false);
        }
    }

    public void Dispose()
    {
        // ShowPrice may still be waiting at this point and reads the flag when it wakes.
        _disposed = true;
        _configCache.Clear();
        _generating.Clear();
    }

    private static void UpdateEntityState(IEntity mapEntity, bool readyToHarvest)
    {
        // A thing set up with another behaviour can't show ripeness, so it fails loudly here.
        if (mapEntity.Behaviour is not HarvestableBehaviour behaviour)
        {
            throw new ArgumentException(
                $"Wrong behaviour type '{mapEntity.Behaviour?.GetType().Name}', expected '{nameof(HarvestableBehaviour)}' for entity {mapEntity}",
                nameof(mapEntity));
        }

        behaviour.SetState(readyToHarvest);
    }

    private bool IsRipe(int entityId) =>
        Record.Items.TryGetValue(entityId, out var item) && TimeMachine.NowUnixSeconds() >= item.Timestamp;

    private List<ItemReference> GetItems(int entityId) => _configCache[entityId].Items.Select(pack => pack.Reference).ToList();

    private void ShowRewardTooltip(IEntity thing)
    {
        // Called from several places, so it opens no second permanent tooltip and passes over what
        // still grows.
        if (MapTooltipController.HasPermanentTooltip(thing) || !IsRipe(thing.InstanceId))
        {
            return;
        }

        CloseTooltip(thing);
        var model = HarvestableTooltipModel.CreateReady(GetItems(thing.InstanceId), OnTap(() => ReadyTap(thing)));
        OpenTooltip(thing, model, isPermanent: true);
        UpdateEntityState(thing, readyToHarvest: true);
    }

    private void ReadyTap(IEntity thing)
    {
        // The permanent tooltip has to go, or ShowRewardTooltip would return early when the price
        // closes.
        MapTooltipController.RemovePermanentTooltip(thing).SafeForget();
        ShowPrice(thing).SafeForget();
    }

    /// <summary>However the price goes, and even if it can't be shown now: what is still ripe says so again.</summary>
    private async Flow ShowPrice(IEntity thing)
    {
        var model = new MapEnergyTooltipModel(_configCache[thing.InstanceId].Cost, OnTap(() => CollectReward(thing)));
        var closing = model.HideCompletion;
        OpenTooltip(thing, model, isPermanent: false);
        try
        {
            await closing;
        }
        finally
        {
            // The location may have closed during the wait. After a harvest the thing is no longer
            // ripe, and the call below does nothing.
            if (!_disposed && !thing.IsDestroyed)
            {
                ShowRewardTooltip(thing);
            }
        }
    }

    private void CollectReward(IEntity thing)
    {
        var id = thing.InstanceId;
        if (!IsRipe(id))
        {
            return;
        }

        var config = _configCache[id];
        var cost = config.Cost;
        // Rewards and negated price go into one transaction. If it is refused, the record stays
        // untouched and the thing stays ripe.
        if (!ItemManager.Apply(CreateTransaction(thing, TransactionSource.HARVESTABLE, [.. config.Items, cost.Negate()])))
        {
            // If the player can pay, the refusal is put down to a full board; otherwise the search
            // shows where to get what is missing.
            if (ItemManager.Check(cost, negate: true))
            {
                TellOfFullBoard();
                return;
            }

            SearchTracker?.TrackSearch(cost.Reference, SearchSource.HARVESTABLE_TOOLTIP);
            SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(cost.Reference, self: true));
            return;
        }

        // Saved before the tooltip closes: that wakes ShowPrice, which would call the thing ripe
        // again by the old time. At 1000 with 60 seconds, it is ripe at 1060.
        Record.Items[id].Update(TimeMachine.NowUnixSeconds() + config.GenerationTime);
        CloseTooltip(thing);
        _generating.Add(id);
        UpdateEntityState(thing, readyToHarvest: false);
        Dispatcher.Dispatch(new HarvestableEvent(thing));
        InteractionSoundManager.Play(thing);
    }
}
