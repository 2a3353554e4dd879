/*
 * Grants the rewards of a finished island when the window opens and shows them flying to their
 * places when it closes. Initialize picks the packs, grants them through ItemManager or leaves
 * them with RewardManager, and fills the list. HideInitiation then starts the handover of the same
 * packs, and HideCompletion waits for it. How far this has come is kept as End in the record of
 * the location, outside the window.
 */
using Core.Audio;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Location;
using Game.Look;
using Game.Merge.Configs;
using Game.Rewards;
using PendingRewards = Core.RewardManager.RewardManager;

namespace Game.Map.ExpeditionComplete;

public sealed class ExpeditionCompleteModel(string locationId) : WindowModel(ExpeditionCompleteWindow.Address)
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    public string LocationId { get; } = locationId;

    /// <summary>Whether the player is taken home when they have seen it.</summary>
    public bool LeadsHome { get; init; }

    /// <summary>What the player has still to have of it.</summary>
    public EndOfLocation End
    {
        get => LocationManager.Get(LocationId).Record.End;
        set => LocationManager.Get(LocationId).Record.End = value;
    }

    /// <summary>
    /// Works only for locations with a MergeExpeditionConfig and throws for others, so the window
    /// must not be opened for them.
    /// </summary>
    public IReadOnlyList<IPack> GetRewards() => LocationManager.Get(LocationId).Config is MergeExpeditionConfig config
        ? config.CompleteReward
        : throw new ArgumentException($"Location with id {LocationId} is not a MergeExpedition, and have no rewards");
}

/// <summary>Celebrates a finished island and hands out what it was worth.</summary>
[Template(Address)]
public sealed class ExpeditionCompleteWindow : Window<ExpeditionCompleteModel>
{
    public const string Address = "Assets/GameAssets/UI/Map/ExpeditionCompleteWindow";

    private ListView _consumeListView = null!;
    private Animator _expeditionCompleteAnimator = null!;
    private LocalizationModule _continue = null!;
    /// <summary>
    /// Completed from the start, so that HideCompletion has something to return even if no handover
    /// has begun.
    /// </summary>
    private Flow _landing = Flow.Completed;
    private IReadOnlyList<ConsumablePack> _packs = [];

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private PendingRewards RewardManager { get; set; } = null!;

    [Inject]
    private RewardHandover Handover { get; set; } = null!;

    protected override async Flow Initialize()
    {
        // The type must match exactly: other packs, even those derived from ConsumablePack, are
        // neither granted nor shown here.
        _packs = [.. Model.GetRewards().Where(pack => pack.GetType() == typeof(ConsumablePack)).Cast<ConsumablePack>()];
        // A window opened again while End is still Given shows the packs without granting them a
        // second time.
        if (Model.End != EndOfLocation.Given)
        {
            Model.End = EndOfLocation.Given;
            Grant();
        }

        // Replaces the key that Build gave the button, as the model is consulted only here.
        _continue.UpdateKey(Model.LeadsHome ? "map.complete.home" : "level.up.continue");
        _consumeListView.SceneObject.SetActive(_packs.Count > 0);
        await _consumeListView.Spawn<RewardItem, RewardView>(RewardItem.ListOf(_packs));
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        _expeditionCompleteAnimator.SetTrigger("show");
        await base.ShowCompletion();
    }

    protected override Flow HideInitiation()
    {
        // The flight begins together with the hiding and is kept in _landing, so both run side by
        // side and hiding ends only when the packs have arrived.
        Model.End = EndOfLocation.Seen;
        _landing = Handover.Give(() => Handover.Show(_packs));
        return base.HideInitiation();
    }

    protected override Flow HideCompletion() => _landing;

    private static SceneObject Build()
    {
        var window = Ui.New("ExpeditionCompleteWindow");
        var view = window.Add<ExpeditionCompleteWindow>();
        view.SoundShow = AudioReference.At("Common/Audio/LevelUp");
        var page = window.Window("map.complete.title", 640 * Sizes.Unit, 660 * Sizes.Unit).Vertical(1.5f * Sizes.Gap);
        var sign = page.Child("Sign").Size(200 * Sizes.Unit, 200 * Sizes.Unit);
        var rays = sign.Child("Rays").Size(300 * Sizes.Unit, 300 * Sizes.Unit).Icon("ui/rays");
        var lamp = sign.Child("Lamp").Size(180 * Sizes.Unit, 180 * Sizes.Unit).Icon("items/lanterns_8");
        page.Child("Text").Size(520 * Sizes.Unit, 60 * Sizes.Unit).Body("map.complete.text").AlignText(TextAlign.Center);
        view._consumeListView = page.Child("Rewards").Horizontal(Sizes.Gap).Add<ListView>();
        view._consumeListView.Element = RewardView.Address;
        var button = page.Child("Continue").GreenButton("level.up.continue", view.OnContinueClick);
        // The label is looked up among inactive children too, and kept for Initialize to change
        // its key.
        view._continue = button.Element.GetInChildren<LocalizationModule>(includeInactive: true)!;
        view._expeditionCompleteAnimator = sign.Add<Animator>();
        view._expeditionCompleteAnimator.State("Waiting");
        // Waits for the trigger that ShowCompletion sets, then lets the lamp grow from 0.6 to its
        // full size in half a second.
        view._expeditionCompleteAnimator.State("Celebrating", 0.5f, s => s.Scale(lamp, 0.6f, 1, Ease.OutBack)).On("show");
        // On a layer of its own, so the rays keep turning while the other layer goes from waiting
        // to celebrating.
        view._expeditionCompleteAnimator.State("Turning", 24, s => s.Rotate(rays, 0, 360, Ease.Linear), loop: true, layer: 1);
        return window;
    }

    // What finds no room now waits until it does.
    private void Grant()
    {
        // One context serves all packs. It marks them as shown later, since they are granted on
        // opening but handed over visibly only on closing.
        var context = new TransactionContext { IsShownLater = true };
        foreach (var transaction in _packs.Select(pack => new Transaction(pack, TransactionSource.EXPIDITION_COMPLETE, context)))
        {
            // False means the pack was not taken, so the whole transaction is kept as a pending
            // reward instead of being lost.
            if (!ItemManager.Apply(transaction))
            {
                RewardManager.Add(new global::RewardManager.RewardItem(transaction));
            }
        }
    }

    private void OnContinueClick() => Hide().SafeForget();
}
