using Core.Items;
using Game.Expedition.Entities;
using Game.Meta;
using Game.OrderBoard.Analytics;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Model;
using Game.OrderBoard.Records;
using Game.OrderBoard.UI;
using Game.Search;
using Game.TamselECS;

namespace Game.OrderBoard.Controller;

/// <summary>
/// Owns the order board at home, from the moment when it stands on the map. It keeps the board full, takes what was ordered
/// and counts what the player has served today. Each of its files holds one matter.
/// </summary>
public sealed partial class OrderBoardController
{
    private IEntity? _entity;

    public bool Initialized { get; private set; }

    /// <summary>Whether there is a board that the player can use.</summary>
    public bool IsActive => _entity is not null && Initialized;

    public OrderBoardRecord OrderBoardRecord => Context.Model!.Record.OrderBoardRecord;

    public IReadOnlyList<OrderRecord> Orders => OrderBoardRecord.ActualOrders;

    [Inject]
    private OrderBoardConfig Config { get; set; } = null!;

    [Inject]
    private PortraitsConfig PortraitsConfig { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private ItemCostManager ItemCostManager { get; set; } = null!;

    [Inject]
    private MetaStateContext Context { get; set; } = null!;

    [Inject]
    private SearchService SearchService { get; set; } = null!;

    [Inject]
    private OrderBoardTracker Tracker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    /// <summary>The board stands on the map: its day begins.</summary>
    public void RegisterOrderBoardEntity(IEntity entity)
    {
        if (_entity is not null)
        {
            Log.Warning("Trying to rewrite Order Board Entity");
            return;
        }

        _entity = entity;
        Initialize();
    }

    public void Dispose()
    {
        Log.Info("[OrderBoardController] Disposed");
        Initialized = false;
    }

    /// <summary>What the cards of all orders show now.</summary>
    public IReadOnlyList<OrderCardItem> GetOrderCards() => [.. Orders.Select(CreateCardItem)];

    public OrderStreakInfo GetOrderStreakInfo() =>
        new(OrderBoardRecord.StreakOrdersCount, OrderBoardRecord.StreakIntervalEndDate, Config.StreakRewardConfigs);

    public bool IsInStock(ConsumablePack pack) => ItemManager.Get<ConsumablePack>(pack.Reference).Amount >= pack.Amount;

    /// <summary>Coins for whatever of these the player hasn't enough of. The amount makes no difference.</summary>
    public int GetPriceOfMissing(IEnumerable<ConsumablePack> packs) =>
        packs.Where(pack => !IsInStock(pack)).Sum(pack => ItemCostManager.GetPrice(pack.Reference));

    private void Initialize()
    {
        Log.Info("[OrderBoardController] Initialize");

        // Somebody asked for things that the game no longer has, or no longer sells.
        OrderBoardRecord.ActualOrders.RemoveAll(order => order.ItemRequirements.Count == 0 || !order.ItemRequirements.All(HasPrice));
        RegenerateOrdersToLimit();
        OrderBoardRecord.StreakIntervalEndDate = Math.Min(OrderBoardRecord.StreakIntervalEndDate, GetEndOfDay());
        Initialized = true;
    }

    private bool HasPrice(ConsumablePack pack) => Context.Model!.Config.ItemsCosts.Any(cost => cost.Item.Equals(pack.Reference));

    private OrderCardItem CreateCardItem(OrderRecord order) => new()
    {
        OrderRecord = order,
        Portrait = PortraitsConfig.Portraits.ElementAtOrDefault(order.CharacterPortrait),
        ItemRequirements = [.. order.ItemRequirements.Select(pack => new OrderRequirementsPackItem(pack) { IsInStock = IsInStock(pack) })],
        OrderRewards = order.OrderRewards,
        OrderCost = GetPriceOfMissing(order.ItemRequirements),
    };
}
