/*
 * Ties the stages of a reward window to the HUD, the model and a cancellation token. Showing
 * creates the token source and hides the HUD; hiding closes the model, then cancels the token and
 * brings the HUD back. Subclasses that override a stage must call the base, or these pairs come
 * apart.
 */
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;

namespace Game.Rewards;

/// <summary>Shows rewards on their trays. The HUD makes room for them, and is back when they fly there.</summary>
public abstract class RewardPopupViewBase<TModel> : Window<TModel>
    where TModel : RewardPopupModelBase
{
    /// <summary>
    /// Null outside a showing; the token is then the default one, which can't be cancelled.
    /// </summary>
    private CancellationTokenSource? _popupCancellationSource;

    internal ListView RewardsListView { get; set; } = null!;

    /// <summary>Ends when the window has gone.</summary>
    protected CancellationToken CancellationToken => _popupCancellationSource?.Token ?? default;

    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    /// <summary>What the window's button does.</summary>
    protected virtual void Continue() => Hide().SafeForget();

    protected override Flow Initialize() => RewardsListView.Spawn<RewardItem, RewardView>(RewardItem.ListOf(Model.Rewards));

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

    protected override async Flow HideInitiation()
    {
        Model.Close();
        await base.HideInitiation();
    }

    protected override async Flow HideCompletion()
    {
        _popupCancellationSource?.Cancel();
        _popupCancellationSource?.Dispose();
        // Cleared after disposal, because asking a disposed source for its Token throws.
        _popupCancellationSource = null;
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        await base.HideCompletion();
    }
}
