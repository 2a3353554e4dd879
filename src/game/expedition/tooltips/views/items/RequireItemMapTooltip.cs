using Core.Items;
using Core.UI.StateView;
using Game.Expedition.Entities;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>The price of using an object. Its look says whether the player can pay.</summary>
public sealed partial class RequireItemMapTooltip : ItemMapTooltip, IEventListener
{
    private StateViewContainer _stateViewContainer = null!;
    private InteractionRewardSubTooltip? _interactionReward;
    private bool _active;
    private bool _isHiding;

    // The price has just been paid: that the player has less now says nothing about this object.
    private bool _updated;

    public bool IsListenerActive => _active && !IsDestroyed;

    public bool IsListenerKilled => IsDestroyed;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    protected override async Flow ShowInitiation()
    {
        _interactionReward?.SceneObject.SetActive(false);
        _active = true;
        _isHiding = false;
        _updated = false;
        await Flow.WhenAll(UpdateState(instant: true), _interactionReward?.Initialize(Model) ?? Flow.Completed);
        await base.ShowInitiation();
    }

    protected override Flow HideInitiation()
    {
        _isHiding = true;
        _active = false;
        return base.HideInitiation();
    }

    private async Flow UpdateState(bool instant)
    {
        if (!instant)
        {
            // The payment for this object may be what has changed the player's stock; the map tells so a little later.
            await Flow.NextFrame(DestroyToken);
        }

        if (!_isHiding && !_updated)
        {
            _stateViewContainer.State = ItemManager.Check(Model.Pack, negate: true) ? Bubbles.On : Bubbles.Off;
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        if (item.Equals(Model?.Pack.Reference))
        {
            UpdateState(instant: false).SafeForget();
        }
    }

    [EventHandler(ExpeditionEvent.ACTION)]
    private void OnAction(IEntity entity, Transaction? transaction) =>
        _updated |= Model is MapItemTooltipModel model
            && model.Entity == entity
            && transaction?.Packs.Any(pack => model.Pack.Reference.Equals(pack.Reference)) == true;
}
