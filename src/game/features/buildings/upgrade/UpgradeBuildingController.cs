using Bank;
using Core.Items;
using Core.UI.Components.Window;
using Game.Buildings.UI;
using Game.BuyConfirmationPopup;
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;
using Game.UI.Notifications;
using TransactionSource = Game.Meta.Buildings.TransactionSource;
using WindowResult = Game.Buildings.UI.UpgradeBuildingWindowModel.WindowResult;

namespace Game.Buildings;

/// <summary>
/// Leads the player through the window of a building: from there to the shop or the question about a price, and back to
/// the same building, until it is paid for or left.
/// </summary>
public sealed partial class UpgradeBuildingController : IDisposable
{
    private CancellationTokenSource? _tokenSource;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private NotificationController NotificationController { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    /// <param name="entityId">The building's number on the map.</param>
    public void ShowUpgradePopup(int entityId)
    {
        SelectUpgradableBuildings();
        ActivateUpgradeBuildingTask(entityId).SafeForget();
    }

    public void Dispose()
    {
        CancelAndDispose(ref _tokenSource);
        _upgradableBuildings?.Dispose();
    }

    /// <summary>Each turn shows a fresh window with what the player has by then.</summary>
    private async Flow ActivateUpgradeBuildingTask(int entityId)
    {
        _buildingData.Clear();
        CancelAndDispose(ref _tokenSource);
        _tokenSource = new CancellationTokenSource();
        var token = _tokenSource.Token;
        _currentEntity = EcsController.GetEntity(entityId);
        var isOpen = true;
        while (isOpen && !token.IsCancellationRequested)
        {
            var model = new UpgradeBuildingWindowModel(GetOrCreateBuildingData(_currentEntity), _sortedBuildings.Count);
            await WindowManager.Show(model).HideCompletion;
            isOpen = await GoOn(model);
        }
    }

    /// <summary>Whether the window is to come back.</summary>
    private async Flow<bool> GoOn(UpgradeBuildingWindowModel model)
    {
        switch (model.LastResult)
        {
            case WindowResult.OpenBank:
                await BankTask();
                return true;
            case WindowResult.PurchaseItem:
                if (!await PurchaseItemProcess(model) || !model.IsAllItemsCollected())
                {
                    return true;
                }

                break;
            case WindowResult.PurchaseAllItems:
                if (!await PurchaseItemProcess(model) || !(model.IsAllItemsCollected() || model.UseAllItems()))
                {
                    return true;
                }

                break;
            case WindowResult.Completed:
                break;
            default:
                return false;
        }

        UpgradeBuildingHandler(model.BuildingData);
        return false;
    }

    /// <summary>Buys what is missing. What the player has of it is given in the same transaction.</summary>
    private async Flow<bool> PurchaseItemProcess(UpgradeBuildingWindowModel model)
    {
        var (items, price) = model.Purchase;
        model.LastResult = WindowResult.Nope;
        if (!await ShowConfirmedWindow(price, [.. items.Select(static item => item.Missing)]))
        {
            return false;
        }

        // The price was reckoned with what the player had then, so no more than that is taken.
        var held = items.Where(static item => item.Current.Amount > 0)
            .Select(static item => new ConsumablePack(item.Required.Reference, -Math.Min(item.Current.Amount, item.Required.Amount)));
        if (!ItemManager.Apply(new Transaction([price.Negate(), .. held], TransactionSource.BUILDING_UPGRADE)))
        {
            return false;
        }

        foreach (var item in items)
        {
            item.IsCollected = true;
            model.ApplyItemReady(item.Required, notify: false);
        }

        return true;
    }

    private async Flow<bool> ShowConfirmedWindow(ConsumablePack price, IReadOnlyList<ConsumablePack> missing)
    {
        var model = new BuyConfirmationPopupModel(price, missing);
        await WindowManager.Show(model).HideCompletion;
        return model.ClickResult == BuyConfirmationResult.Ok;
    }

    private async Flow BankTask() =>
        await BankMediator.ShowImmediate(new BankPopupModel("buy_items", BankPopupModel.COIN)).HideCompletion;

    /// <summary>What is paid for becomes better, unless something goes on there. Then it waits until that is over.</summary>
    private void UpgradeBuildingHandler(UpgradeBuildingData building)
    {
        if (!building.Entity.Has<Busy>() && !building.Entity.Has<InProcess>())
        {
            building.Entity.Add<InteractionReady>();
        }
        else
        {
            NotificationController.Show("building.upgrade.later").SafeForget();
        }
    }
}
