using Core.Items;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.RTL;
using Core.UI.Components.Window;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.Rewards;

/// <summary>Shows rewards on their trays, from where they fly to their counters when the window closes.</summary>
public abstract class RewardPopupViewBase<TModel> : Window<TModel>
    where TModel : RewardPopupModelBase
{
    private ListView _rewards = null!;
    private Flow _landing = Flow.Completed;
    private CancellationTokenSource? _popupCancellationSource;

    /// <summary>Ends when the window has gone.</summary>
    protected CancellationToken CancellationToken => _popupCancellationSource?.Token ?? default;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private RewardHandover Handover { get; set; } = null!;

    /// <summary>What <see cref="AddRewards"/> makes room for.</summary>
    protected virtual IEnumerable<IPack> PacksOnTrays => Model.Rewards;

    /// <summary>Draws light that turns behind what the window is about.</summary>
    protected static void AddRays(Ui body, float size)
    {
        var rays = body.Child("Rays").Anchor(0.5f, 0.6f).Size(size, size).Icon("ui/rays").Untouchable();
        rays.Add<Animator>().State("Turning", 30, s => s.Rotate(rays, 0, 360, Ease.Linear), loop: true);
    }

    /// <summary>Draws the row of rewards, and below it the button that takes them.</summary>
    protected (Ui Rewards, Ui Button) AddRewards(Ui body, float width)
    {
        var rewards = body.Child("Rewards").Anchor(0.5f, 0.26f).Size(width, 130 * Sizes.Unit).Horizontal(Sizes.Gap, align: Align.Center);
        rewards.Add<RTLPage>();
        _rewards = rewards.Add<ListView>();
        _rewards.Element = RewardView.Address;
        return (rewards, body.Child("Take").Anchor(0.5f, 0.07f).GreenButton("chest.take", Continue));
    }

    /// <summary>What the window's button does.</summary>
    protected virtual void Continue() => Hide().SafeForget();

    protected override Flow Initialize() => _rewards.Spawn<RewardItem, RewardView>(RewardItem.ListOf(PacksOnTrays));

    protected override async Flow ShowInitiation()
    {
        _popupCancellationSource = new CancellationTokenSource();
        await base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
    }

    protected override Flow HideInitiation()
    {
        _landing = Handover.Give(Model.Close);
        return base.HideInitiation();
    }

    protected override async Flow HideCompletion()
    {
        _popupCancellationSource?.Cancel();
        _popupCancellationSource?.Dispose();
        _popupCancellationSource = null;
        await _landing;
        await base.HideCompletion();
    }
}
