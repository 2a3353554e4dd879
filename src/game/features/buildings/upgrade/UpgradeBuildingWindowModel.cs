/*
 * Holds the state of the window for one building at a time and decides how it ends.
 * SetBuildingData spreads the building's items over a fixed row of slots, lights the dot at its
 * index and works out what is lacking and what that costs. The slots call back into OnUseItem,
 * OnBuyItem or OnSearchItem. Giving an item applies a transaction, marks the item as collected and
 * then records it for the entity on the map. CloseWith sets LastResult and hides the window, while
 * UseAllItems only sets the result and leaves hiding to its caller.
 */
using Core.Items;
using Core.UI.Components.Window;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Features.Interaction.Events;
using TransactionSource = Game.Meta.Buildings.TransactionSource;

namespace Game.Buildings.UI;

/// <summary>
/// One opening of the window in which the player gives what a building costs. What needs other windows is left to the
/// <see cref="UpgradeBuildingController"/>, which reads <see cref="LastResult"/> when this one has closed.
/// </summary>
public sealed partial class UpgradeBuildingWindowModel : WindowModel, IEventListener
{
    public const string Address = "Assets/GameAssets/Module/BuildingUpgrade/UpgradeBuildingsWindow";
    public const int MAX_ITEMS = 3;

    public UpgradeBuildingWindowModel(UpgradeBuildingData buildingData, int amountBuildings)
        : base(Address)
    {
        // Slots and dots are made once and keep their callbacks; a switch of building only swaps
        // the data in them, so views bound to them stay valid. They must exist before
        // SetBuildingData runs.
        BuildingItems = [.. Enumerable.Range(0, MAX_ITEMS).Select(_ => new BuildingPriceItemModel(OnUseItem, OnBuyItem, OnSearchItem))];
        DotItems = [.. Enumerable.Range(0, amountBuildings).Select(static _ => new DotItemModel())];
        BuildingData = buildingData;
        SetBuildingData(buildingData);
    }

    /// <summary>What is to happen once the window has closed.</summary>
    public enum WindowResult
    {
        Nope = 0,
        OpenBank = 1,
        PurchaseItem = 2,
        PurchaseAllItems = 3,
        Completed = 4,
    }

    public bool IsListenerActive => !IsListenerKilled;

    public bool IsListenerKilled => CancellationToken.IsCancellationRequested;

    public UpgradeBuildingData BuildingData { get; private set; }

    public int AmountBuildings => DotItems.Count;

    public bool HasMoreBuildings => AmountBuildings > 1;

    /// <summary>Whether the player has all that is still to be given.</summary>
    public bool IsAllItemsReady { get; private set; }

    /// <summary>Coins for all that is missing.</summary>
    public ConsumablePack? MainPrice { get; private set; }

    /// <summary>Closes the window.</summary>
    public List<Func<Flow>> Hide { get; } = [];

    public IReadOnlyList<BuildingPriceItemModel> BuildingItems { get; }

    public IReadOnlyList<DotItemModel> DotItems { get; }

    /// <summary>
    /// Goes back to Nope with each building and is set before the window hides, so whoever reads it
    /// after closing finds the final value.
    /// </summary>
    public WindowResult LastResult { get; set; }

    /// <summary>What the player wants to buy, and for how much.</summary>
    public (IReadOnlyList<BuildingItemData> Items, ConsumablePack Price) Purchase { get; private set; }

    public string Name => BuildingData.Name;

    public string DescriptionDetails => BuildingData.DescriptionDetails;

    public int Level => BuildingData.Level;

    public bool IsRestorable => BuildingData.IsRestorable;

    public Picture? SpritePreview => BuildingData.Preview;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public void SetBuildingData(UpgradeBuildingData buildingData)
    {
        LastResult = WindowResult.Nope;
        BuildingData = buildingData;
        for (var i = 0; i < MAX_ITEMS; i++)
        {
            // Slots beyond the building's items get null: with two items, the slot at index 2 is
            // emptied. Otherwise it would keep an item of the building shown before.
            BuildingItems[i].BuildingItemData = buildingData.Items.ElementAtOrDefault(i);
        }

        for (var i = 0; i < DotItems.Count; i++)
        {
            DotItems[i].IsActive = i == buildingData.Index;
        }

        // Reads the slots, so it has to come after they have been filled.
        UpdateMainBuyButton();
    }

    /// <summary>Gives all that is left, as far as the player has it. Whether nothing is missing any more.</summary>
    public bool UseAllItems()
    {
        // Stops at the first item that can't be given, and what was given before it stays given.
        // With one item collected, one full and one lacking, the first is skipped, the second is
        // paid and recorded, and the third makes the result false with LastResult unchanged.
        foreach (var slot in BuildingItems)
        {
            if (slot.BuildingItemData is not { IsCollected: false } item)
            {
                continue;
            }

            if (!slot.IsFull || !ApplyItem(item))
            {
                return false;
            }

            // Recorded without a FILL event, unlike a single item given by a tap.
            ApplyItemReady(item.Required, notify: false);
        }

        LastResult = WindowResult.Completed;
        return true;
    }

    public bool IsAllItemsCollected() => BuildingData.Items.All(static item => item.IsCollected);

    /// <summary>Remembers that the player has given something.</summary>
    public void ApplyItemReady(ConsumablePack pack, bool notify)
    {
        // The record belongs to the entity on the map and is asked by item reference, so a
        // reference that is already in it is neither added nor announced again. Context.Model must
        // be set by now.
        var record = Context.Model!.Record.GetEntityInteractionRecord(BuildingData.MapEntity.InstanceId);
        if (record.CollectedItems.Contains(pack.Reference))
        {
            return;
        }

        record.AddItem(pack.Reference);
        if (notify)
        {
            Dispatcher.Dispatch(new InteractionEvent(InteractionEvent.FILL, BuildingData.MapEntity));
        }
    }

    private bool ApplyItem(BuildingItemData item)
    {
        // Pays with the negated requirement, so 3 required becomes -3. The flag is set only after
        // Apply has succeeded: a refused payment leaves the item open, and a collected item is not
        // paid for twice.
        if (item.IsCollected || !ItemManager.Apply(new Transaction([item.Required.Negate()], TransactionSource.BUILDING_UPGRADE)))
        {
            return false;
        }

        item.IsCollected = true;
        return true;
    }

    private void OnUseItem(BuildingItemData item)
    {
        if (!ApplyItem(item))
        {
            return;
        }

        // The item is already marked as collected here, so a slot view that redraws on the FILL
        // event shows it as completed.
        ApplyItemReady(item.Required, notify: true);
        Dispatcher.Dispatch(new UpgradeBuildingItemUsedEvent(item.Required.Reference));
        if (IsAllItemsCollected())
        {
            BuildingUpgradedDone();
        }
    }

    private void BuildingUpgradedDone() => CloseWith(WindowResult.Completed);

    private void CloseWith(WindowResult result)
    {
        LastResult = result;
        // Loops over a copy, because hiding makes the window remove its callback from Hide, and a
        // list must not change while ForEach runs over it.
        Hide.ToList().ForEach(static hide => hide().SafeForget());
    }

    private void UpdateMainBuyButton()
    {
        // Two lacking slots priced 30 and 20 give a MainPrice of 50, under the reference of the
        // first item's price, so the prices of a building must share one reference. With nothing
        // lacking the price is null, and BuyAllItems then does nothing.
        var sum = BuildingItems.Where(static slot => slot.IsLacking).Sum(static slot => slot.PriceValue);
        IsAllItemsReady = !BuildingItems.Any(static slot => slot.IsLacking);
        MainPrice = IsAllItemsReady ? null : new ConsumablePack(BuildingData.Items[0].Price.Reference, sum);
    }

    [EventHandler(BuildingEvent.BUILDING_SWITCHED)]
    private void BuildingSwitchedHandler(UpgradeBuildingData buildingData)
    {
        // The data must be in place before the event goes out, since the window redraws from this
        // model when it arrives.
        SetBuildingData(buildingData);
        Dispatcher.Dispatch(new BuildingEvent(BuildingEvent.BUILDING_DATA_UPDATED));
    }
}
