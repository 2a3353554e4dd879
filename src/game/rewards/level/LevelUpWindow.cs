using System.Numerics;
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
    private const string Unlocking = "unlocking";

    private ListView _consumableListView = null!;
    private ListView _permanentListView = null!;
    private RewardCounters _counters = null!;
    private bool _isOver;
    private SceneObject _gifts = null!;
    private SceneObject _unlocks = null!;
    private Label _level = null!;
    private Animator _levelUpAnimator = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WidgetController WidgetController { get; set; } = null!;

    /// <summary>It is as high as the screen: until it goes, counters would lie on its title.</summary>
    public WidgetState GetWidgetVisibility(string guid) => _isOver ? WidgetState.Full : WidgetState.Hidden;

    protected override async Flow Initialize()
    {
        ShowCounters(false);
        Model.Prepare();
        _level.Text = $"{Model.EndLevel}";
        await Flow.WhenAll(ShowGifts(), ShowUnlocks());
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
        _levelUpAnimator.SetInteger(Unlocking, Math.Max(1, Model.PermanentRewards.Count));
    }

    /// <summary>The window makes room for the counters, to which its gifts fly.</summary>
    protected override async Flow HideInitiation()
    {
        ShowCounters(true);
        var landing = Flow.WhenAll(_counters.Give(Model.Finish), _counters.ShowGiven(Model.Energy is { } energy ? [energy] : []));
        await base.HideInitiation();
        await landing;
    }

    protected override Flow HideCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        Dispatcher.Dispatch(new LevelUpWindowEvent(LevelUpWindowEvent.CLOSED));
        return Flow.Completed;
    }

    private void ShowCounters(bool areShown)
    {
        _isOver = areShown;
        _counters.SceneObject.SetActive(areShown);
        WidgetController.Update(this);
    }

    private Flow ShowGifts()
    {
        Model.ChangeLevel();
        var gifts = RewardItem.ListOf(Model.Energy is { } energy ? [.. Model.ConsumablePacks, energy] : Model.ConsumablePacks);
        _gifts.SetActive(gifts.Count > 0);
        return _consumableListView.Spawn<RewardItem, RewardView>(gifts);
    }

    private Flow ShowUnlocks()
    {
        var unlocks = Model.PermanentRewards
            .Select((reward, index) => new PermanentRewardIconItem(reward.Icon, $"PermanentRewardIcon ({index})"))
            .ToList();
        _unlocks.SetActive(unlocks.Count > 0);
        Container.Root!.SetSize(new Vector2(Width, unlocks.Count > 0 ? HeightWithUnlocks : Height));
        return _permanentListView.Spawn<PermanentRewardIconItem, PermanentRewardIconView>(unlocks);
    }
}
