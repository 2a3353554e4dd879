using System.Numerics;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Widget;

namespace Game.UI;

/// <summary>
/// Counts one of the player's items. The number runs to a new amount when what flies there has landed.
/// </summary>
public class Widget : WidgetComponent
{
    private const float CountSeconds = 0.5f;
    private const float ShortScale = 0.8f;

    private int? _nextCount;

    public ItemReference Item { get; init; } = ItemReference.None;

    public BurstAnimator Animator { get; init; } = null!;

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    /// <summary>Comes last, when everybody else has heard of the transaction and all flights have begun.</summary>
    [EventHandler(TransactionEvent.COMPLETE, Priority = int.MaxValue)]
    public void OnConsumableChange(Transaction transaction)
    {
        if (transaction.Packs.Any(pack => pack.Reference.Equals(Item)))
        {
            CountAfterLanding(transaction.Context).SafeForget();
        }
    }

    /// <summary>Shows the present amount at once.</summary>
    public void ResetCount()
    {
        _nextCount = null;
        UpdateCount(ItemManager.Get<ConsumablePack>(Item).Amount, instant: true);
    }

    protected override void OnWidgetVisible(IWidgetVisibilityController visibilityController)
    {
        var state = visibilityController.GetWidgetVisibility(Item.Guid);
        Transform.LocalScale = state switch
        {
            WidgetState.Hidden => Vector3.Zero,
            WidgetState.Short => new Vector3(ShortScale),
            _ => Vector3.One,
        };
        SetInteractable(state == WidgetState.Full);
        if (state is WidgetState.Full or WidgetState.Short)
        {
            PushLayer();
        }
        else
        {
            PopLayer();
        }
    }

    protected override void OnEnable()
    {
        // A flight that was broken off has never landed.
        if (ItemManager is not null)
        {
            ResetCount();
        }
    }

    protected virtual void AmountUpdated(int count)
    {
    }

    private async Flow CountAfterLanding(TransactionContext context)
    {
        _nextCount = ItemManager.Get<ConsumablePack>(Item).Amount;
        await context.GetAnimationSource(Item);
        if (!IsDestroyed && _nextCount is { } count)
        {
            _nextCount = null;
            UpdateCount(count, instant: false);
        }
    }

    private void UpdateCount(int count, bool instant)
    {
        if (instant)
        {
            Animator.Initialize(count);
        }
        else
        {
            Animator.Animate(count, CountSeconds);
        }

        AmountUpdated(count);
    }
}
