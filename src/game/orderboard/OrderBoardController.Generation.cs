using Core.Items;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Merge.Extensions;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Records;
using Game.Search.Strategy;

namespace Game.OrderBoard.Controller;

/// <summary>How new orders come about.</summary>
public sealed partial class OrderBoardController
{
    private const int ITEM_PAYMENT_NUMBER = 1;

    private static readonly SearchEntityStrategyContext s_quietly = new() { Highlight = false };

    /// <summary>Fills the board. One that was empty gets easy orders. Gives the new ones.</summary>
    /// <param name="place">Where they come in between, so that all others stay where the player sees them; none for the end.</param>
    public IReadOnlyList<OrderRecord> RegenerateOrdersToLimit(int? place = null)
    {
        var orders = OrderBoardRecord.ActualOrders;
        var next = place ?? orders.Count;
        var isEmpty = orders.Count == 0;
        var created = new List<OrderRecord>();
        if (orders.Count < Config.NumberOfOrders)
        {
            // The search looks over the whole map, which stays the same meanwhile.
            var available = GetAvailableItemCostsConfig();
            while (orders.Count < Config.NumberOfOrders)
            {
                var order = GenerateRecord(forceEasyOrder: isEmpty, available);
                created.Add(order);
                orders.Insert(next++, order);
                Tracker.TrackNewOrderEvent(order);
            }
        }

        OnOrdersChanged();
        return created;
    }

    /// <summary>Puts an order of the caller's in the place of one that can't be served yet, as hard as that if possible.</summary>
    public void AddCustomOrder(OrderRecord order)
    {
        var orders = OrderBoardRecord.ActualOrders;
        if (!IsActive || orders.Count == 0)
        {
            return;
        }

        order.CharacterPortrait = GenerateCharacterPortrait();
        var leaving = orders.OrderBy(IsAllItemsInStockOfRequirements).ThenByDescending(present => present.Complexity == order.Complexity).First();
        orders[PlaceOf(leaving)] = order;
        OnOrdersChanged();
    }

    private OrderRecord GenerateRecord(bool forceEasyOrder, IReadOnlyList<ItemMetaEnergyCostConfig> available)
    {
        var tier = GetOrderTier(forceEasyOrder);
        var items = new OrderGeneratorAlgorithm(available, tier.NumberOfItemTypes.Random(), tier.CostInMetaEnergy).Generate();
        return new OrderRecord(
            tier.OrderDifficulty,
            items.Select(item => new ConsumablePack(item, ITEM_PAYMENT_NUMBER)),
            tier.Rewards.Select(reward => new ConsumablePack(reward.Reference, reward.AmountRange.Random())),
            GenerateCharacterPortrait());
    }

    private OrderConfig GetOrderTier(bool forceEasyOrder)
    {
        if (forceEasyOrder)
        {
            var easy = Config.OrderConfigs.Where(tier => tier.OrderDifficulty == OrderDifficulty.Easy).ToList();
            return easy[Rng.Range(0, easy.Count)];
        }

        var left = Rng.Range(0f, Config.OrderConfigs.Sum(tier => tier.OrderProbability));
        foreach (var tier in Config.OrderConfigs)
        {
            if (left < tier.OrderProbability)
            {
                return tier;
            }

            left -= tier.OrderProbability;
        }

        return Config.OrderConfigs[0];
    }

    /// <summary>Only what the player can begin to merge now may be ordered.</summary>
    private List<ItemMetaEnergyCostConfig> GetAvailableItemCostsConfig()
    {
        var findable = new Dictionary<ItemReference, bool>();
        return [.. Config.ItemCostsConfig.Where(cost => CanBeFound(Context.Model!.Config.GetChainFirstItem(cost.Item)))];

        bool CanBeFound(ItemReference item)
        {
            if (!findable.TryGetValue(item, out var isFound))
            {
                isFound = SearchService.Search<SearchQuestItemStrategy>(new ItemReferenceSearchModel(item, self: true), s_quietly);
                findable.Add(item, isFound);
            }

            return isFound;
        }
    }

    /// <summary>A face that isn't on the board yet, as long as there is one.</summary>
    private int GenerateCharacterPortrait()
    {
        var all = Enumerable.Range(0, PortraitsConfig.Portraits.Count).ToList();
        var free = all.Except(Orders.Select(order => order.CharacterPortrait)).ToList();
        var choice = free.Count > 0 ? free : all;
        return choice.ElementAtOrDefault(Rng.Range(0, choice.Count));
    }

    private void OnOrdersChanged()
    {
        OrderBoardRecord.SetDirty();
        UpdateOrderBoardsEntitiesTooltipStatus();
        Dispatcher.Dispatch(new OrdersChangedEvent());
    }
}
