using Core.Items;
using Core.UI.Components.Widget;
using Engine.Ui;

namespace Game.UI;

/// <summary>
/// Counts one of the player's items. What a transaction gives is shown when it has flown here. How much of the counter
/// is seen depends on what lies in front of the map.
/// </summary>
public class Widget(WidgetParts parts) : WidgetComponent
{
    private const float CountDuration = 0.5f;
    private const float ShortScale = 0.8f;

    private int? _nextCount;
    private TransactionContext? _latest;
    private WidgetState? _state;

    /// <summary>What it counts.</summary>
    public ItemReference Item => parts.Item;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    private bool IsLit => _state is WidgetState.Full or WidgetState.Short;

    private int CurrentAmount => ItemManager.Get<ConsumablePack>(Item).Amount;

    public static Widget BuildCounter(Ui place, Func<PlayerItems, ItemReference> item, string icon, Action? onMore = null) =>
        place.Element.Add(new Widget(WidgetParts.Pill(place, item, icon, onMore)));

    public override void SetInteractable(bool interactable)
    {
        base.SetInteractable(interactable);
        if (parts.More is not null)
        {
            parts.More.IsInteractable = interactable;
        }
    }

    /// <summary>Shows what the player has now, without counting.</summary>
    public void ResetCount()
    {
        _nextCount = null;
        UpdateCount(CurrentAmount, instant: true);
    }

    public virtual void UpdateCount(int count, bool instant)
    {
        if (instant)
        {
            parts.Amount.Initialize(ToShow(count));
        }
        else
        {
            parts.Amount.Animate(ToShow(count), CountDuration);
        }

        AmountUpdated(count);
    }

    protected override void OnWidgetVisible(IWidgetVisibilityController visibilityController)
    {
        _state = visibilityController.GetWidgetVisibility(Item.Guid);
        SetInteractable(IsLit);
        if (IsLit)
        {
            PushLayer();
        }
        else
        {
            PopLayer();
        }

        ShowState();
    }

    /// <summary>What is written when the player has so many.</summary>
    protected virtual int ToShow(int count) => count;

    /// <summary>Another amount is shown from now on.</summary>
    protected virtual void AmountUpdated(int count)
    {
    }

    protected override void OnEnable()
    {
        if (ItemManager is not null)
        {
            CatchUp();
        }

        ShowState();
    }

    // What flew here meanwhile may never have arrived. What has yet to set out will: until then the player sees what they had,
    // also on a counter that they see for the first time.
    [Inject]
    private void CatchUp()
    {
        if (_latest?.AnimationSource is not { Flow.IsCompleted: false })
        {
            ResetCount();
        }
    }

    // After everyone else, who may still add flights to the transaction.
    [EventHandler(TransactionEvent.COMPLETE, Priority = int.MaxValue)]
    private void OnConsumableChange(Transaction transaction)
    {
        if (!transaction.Context.IsShownLater && transaction.Packs.Any(pack => pack.Reference.Equals(Item)))
        {
            _nextCount = CurrentAmount;
            CountAfter(transaction.Context.GetAnimationSource(Item)).SafeForget();
            _latest = transaction.Context;
        }
    }

    // The number rises only now.
    [EventHandler(TransactionEvent.SHOW, Priority = int.MaxValue)]
    private void OnConsumableShown(Transaction transaction)
    {
        if (transaction.Packs.OfType<ConsumablePack>().FirstOrDefault(pack => pack.Reference.Equals(Item)) is { } shown)
        {
            UpdateCount(CurrentAmount - shown.Amount, instant: true);
            OnConsumableChange(transaction);
        }
    }

    private async Flow CountAfter(Flow flights)
    {
        await flights;
        if (this.IsAlive() && _nextCount is { } count)
        {
            _nextCount = null;
            UpdateCount(count, instant: false);
        }
    }

    // A veiled counter stays as large as it was.
    private void ShowState()
    {
        parts.Group.Alpha = _state == WidgetState.Hidden ? 0 : 1;
        if (IsLit)
        {
            Transform.LocalScale = new(_state == WidgetState.Short ? ShortScale : 1);
        }
    }
}
