/*
 * Shows a waiting window with two states, Waiting and Late. Each visit starts in Waiting; once the
 * window is shown, Wait counts the time and switches to Late. Only then do the back button, the
 * veil and the close click have an effect, as all of them end in OnCloseClick.
 */
using Core.Audio;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Purchasing.UI;

/// <param name="onTimeout">Called when the player no longer wants to wait.</param>
public sealed class BlockScreenModel(Action? onTimeout) : WindowModel(BlockScreen.Address)
{
    public Action? OnTimeout { get; } = onTimeout;
}

/// <summary>Keeps hands off while a purchase is under way. After half a minute the player may go on with something else.</summary>
[Template(Address)]
public sealed class BlockScreen : Window<BlockScreenModel>, IWidgetVisibilityController
{
    public const string Address = "Assets/GameAssets/UI/BlockScreen";

    private const float Patience = 30;
    private const string Waiting = "Waiting";
    private const string Late = "Late";

    private StateViewContainer _state = null!;

    private bool IsClosable => _state.State == Late;

    public WidgetState GetWidgetVisibility(string guid) => WidgetState.Veil;

    public override void OnBackButton() => OnCloseClick();

    protected override Flow Initialize()
    {
        // A window shown again could still be Late from its last visit and would be closable at
        // once.
        _state.State = Waiting;
        return Flow.Completed;
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        // Not awaited, or showing the window would not be complete until the wait is over.
        Wait(Model.CancellationToken).SafeForget();
    }

    protected override void OnVeilClick() => OnCloseClick();

    protected override void OnCloseClick()
    {
        // Before the window is Late, the click is ignored and the player keeps waiting.
        if (IsClosable)
        {
            // The callback runs before the window starts to hide; without one, the window just
            // closes.
            Model.OnTimeout?.Invoke();
            Hide().SafeForget();
        }
    }

    private static SceneObject Build()
    {
        const float Width = 560 * Sizes.Unit;
        const float Height = 250 * Sizes.Unit;
        const float Clock = 70 * Sizes.Unit;
        var window = Ui.New("BlockScreen");
        var view = window.Add<BlockScreen>();
        view.SoundShow = view.SoundHide = new AudioReference("");
        var card = window.WindowBody(Width, Height).Card().States(Waiting, Late);
        view._state = card.Get<StateViewContainer>();

        var clock = card.Child("Clock").Anchor(0.5f, 0.68f).Size(Clock, Clock).Icon("ui/icon_time").ShownIn(Waiting);
        // A full turn ends where it began, so the loop shows no jump.
        clock.Add<Animator>().State("Turning", 2, s => s.Rotate(clock, 0, -360, Ease.InOutCubic), loop: true);
        Say("bank.wait", 0.3f).ShownIn(Waiting);
        // Takes the clock's place at 0.68, which works because the two are never shown in the same
        // state.
        Say("bank.wait.long", 0.68f).ShownIn(Late);
        card.Child("Close").Anchor(0.5f, 0.26f).GreenButton("alert.popup.ok").ClosesWindow().ShownIn(Late);
        return window;

        Ui Say(string key, float height) => card.Child(key).Anchor(0.5f, height).Size(Width * 0.86f, Height * 0.4f).Body(key).AlignText(TextAlign.Center);
    }

    private async Flow Wait(CancellationToken token)
    {
        // Cancelling the token ends the delay with an exception, so the state isn't touched after
        // that.
        await Flow.Delay(Patience, token);
        _state.State = Late;
    }
}
