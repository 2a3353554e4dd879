/*
 * Shows the new level with its gifts and unlocks, and hands the gifts over when it closes.
 * Initialize prepares the model, changes the level and fills both lists; ShowCompletion hides the
 * HUD and starts the star. HideInitiation begins the handover and keeps its flow in _landing.
 * HideCompletion waits for that flow before it says that the window is closed.
 */
using System.Numerics;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Engine.Motion;
using Engine.Text;
using Game.Profile.Events;
using Game.Rewards;

namespace Game.Profile;

public sealed partial class LevelUpWindow : Window<LevelUpWindowModel>, IWidgetVisibilityController
{
    /// <summary>
    /// Names the animator's integer. Celebrate tests it and ShowCompletion sets it, so both use
    /// this constant.
    /// </summary>
    private const string Unlocking = "unlocking";

    private ListView _consumableListView = null!;
    private ListView _permanentListView = null!;
    /// <summary>
    /// Starts as completed, so HideCompletion has something to await even before a handover begins.
    /// </summary>
    private Flow _landing = Flow.Completed;
    private SceneObject _gifts = null!;
    private SceneObject _unlocks = null!;
    private Label _level = null!;
    private Animator _levelUpAnimator = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private RewardHandover Handover { get; set; } = null!;

    [Inject]
    private WidgetController WidgetController { get; set; } = null!;

    /// <summary>It is too high for the counters of the merge board to lie over it.</summary>
    public WidgetState GetWidgetVisibility(string guid) => WidgetState.Veil;

    protected override async Flow Initialize()
    {
        Model.Prepare();
        _level.Text = $"{Model.EndLevel}";
        // Arguments are evaluated from left to right, so ShowGifts has changed the level before
        // ShowUnlocks reads the permanent rewards.
        await Flow.WhenAll(ShowGifts(), ShowUnlocks());
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
        // At least 1, because the star waits for a count above 0: no unlocks give 1, three give 3.
        _levelUpAnimator.SetInteger(Unlocking, Math.Max(1, Model.PermanentRewards.Count));
    }

    protected override Flow HideInitiation()
    {
        // The gifts land on counters that can be seen.
        WidgetController.Remove(this);
        // The flow is kept and not awaited here, so hiding goes on while the gifts are handed
        // over.
        _landing = Handover.Give(() =>
        {
            Handover.Show(Model.Refilled);
            Model.Finish();
        });
        return base.HideInitiation();
    }

    protected override async Flow HideCompletion()
    {
        // Listeners of CLOSED hear of it only after the handover has ended.
        await _landing;
        Dispatcher.Dispatch(new LevelUpWindowEvent(LevelUpWindowEvent.CLOSED));
    }

    private Flow ShowGifts()
    {
        // Comes before the packs are read, so the list is made from the model as it stands after
        // the change.
        Model.ChangeLevel();
        var gifts = RewardItem.ListOf(Model.ConsumablePacks.Concat(Model.Refilled).Group().Cast<ConsumablePack>());
        _gifts.SetActive(gifts.Count > 0);
        return _consumableListView.Spawn<RewardItem, RewardView>(gifts);
    }

    private Flow ShowUnlocks()
    {
        var unlocks = Model.PermanentRewards
            .Select((reward, index) => new PermanentRewardIconItem(reward.Icon, $"PermanentRewardIcon ({index})"))
            .ToList();
        _unlocks.SetActive(unlocks.Count > 0);
        // With one unlock the window is 790 units high, with none 650.
        Container.Root!.SetSize(new Vector2(Width, unlocks.Count > 0 ? HeightWithUnlocks : Height));
        return _permanentListView.Spawn<PermanentRewardIconItem, PermanentRewardIconView>(unlocks);
    }
}
