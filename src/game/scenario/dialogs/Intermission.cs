using Core.Common;
using Core.UI;
using Core.UI.Components.HUD;

namespace Dialogs;

/// <summary>
/// Keeps the HUD away between two talks that follow each other. When the player is paid in between, it comes, so that they see
/// where everything lands.
/// </summary>
public sealed class Intermission : IDisposable
{
    // Seconds. What one talk sets free may be the next.
    private const float Notice = 0.1f;

    // Seconds. Whatever keeps the next talk waiting for so long may need the HUD.
    private const float Patience = 5;

    private readonly CancellationTokenSource _end = new();
    private int _coming;

    /// <summary>Whether people are about to talk, or wait for their turn.</summary>
    public bool IsTalkComing => _coming > 0;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IHudController HudController { get; set; } = null!;

    [Inject]
    private global::Core.RewardManager.RewardManager RewardManager { get; set; } = null!;

    private bool IsSomethingToLand => RewardManager.Owed.Count > 0;

    /// <summary>Says that people will talk as soon as it is their turn.</summary>
    public IDisposable Announce()
    {
        _coming++;
        return new Disposable(() => _coming--);
    }

    /// <summary>To be called when an announced talk begins. Once that has sent the HUD away, it stays so until nobody else is to talk.</summary>
    public async Flow Follow(IUILifecycle talk, IDisposable announcement)
    {
        await talk.ShowCompletion;
        announcement.Dispose();
        if (HudController.IsHudVisible || IsSomethingToLand)
        {
            return;
        }

        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await Flow.WhenAny(talk.HideCompletion);
        await Flow.Delay(Notice, _end.Token);
        var latest = Clock.Current.Time + Patience;
        await Flow.WaitUntil(() => !IsTalkComing || IsSomethingToLand || Clock.Current.Time >= latest, _end.Token);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
    }

    public void Dispose() => _end.Cancel();
}
