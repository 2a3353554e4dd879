/*
 * Runs a dialog from opening to closing. After the opening animation Next steps through the
 * entries: a Speaker entry moves people and calls Next itself, a Speech is typed and then waits
 * for a tap, and past the last entry the window hides. The meaning of a tap is whatever handler
 * _next.Clicked holds at the moment: none, StopText while a line is typed, or Next. RunBlocked
 * keeps input blocked during animations, and HideCompletion gives back the input and the HUD
 * however the dialog ended.
 */
using Core.Analytics;
using Core.Common.Components;
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Motion;

namespace Dialogs;

/// <summary>
/// Goes through the entries of a dialog. Who comes and goes does so by itself; a line waits for a tap.
/// </summary>
public sealed partial class DialogWindow : Window<DialogModel>
{
    private const string DEFAULT = "Default";
    private const string TWEEN_LEFT = "TWEEN_IN_LEFT";
    private const string TWEEN_RIGHT = "TWEEN_IN_RIGHT";
    private const string TWEEN_OUT = "TWEEN_OUT";
    private const string CINEMA_MODE = "CINEMA_MODE";
    private const string STYLE = "STYLE";
    private const string WAITS = "WAITS";

    private const float HideHUDDelay = 0.17f;
    private const float CinemaShowingDelay = 0.2f;
    private const int CinemaModeCanvasSortingOrder = 23;
    private const int UsualSortingOrder = 11;

    /// <summary>
    /// Blocks of input still held. RunBlocked takes its own out when it ends; HideCompletion
    /// releases what is left.
    /// </summary>
    private readonly List<IDisposable> _blocks = [];
    private List<SpeakerView> _speakers = [];
    private Engine.Ui.Button _next = null!;
    private Engine.Ui.Button _skip = null!;
    private Animator _animator = null!;
    private CanvasSortOrderController _order = null!;
    private int _index;
    /// <summary>
    /// Set just before HIDE is dispatched and cleared before SHOW, so the HUD is told to come back
    /// only if this window sent it away, and once.
    /// </summary>
    private bool _hasHiddenHud;
    /// <summary>
    /// Only for the reports: the mood of the first line at the start, then that of the line spoken
    /// last; null if that line sets none.
    /// </summary>
    private string? _lastSpeakerState;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private ILocalizationManager LocalizationManager { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    private IReadOnlyList<IDialogEntry> Entries => Model.Dialog.Entries;

    /// <summary>Escape does what a tap does, so that nobody leaves a dialog by mistake.</summary>
    public override void OnBackButton() => _next.Clicked?.Invoke();

    protected override Flow Initialize()
    {
        // Next counts up before it reads, so the first entry is 0.
        _index = -1;
        _text.Text = "";
        _next.SceneObject.SetActive(true);
        // Without a handler, taps and Escape do nothing until the first line or wait sets one.
        _next.Clicked = null;
        _skip.SceneObject.SetActive(Model.Skippable);
        _speakers.ForEach(speaker => speaker.Clear());
        _lastSpeakerState = Entries.OfType<DialogEntry.Speech>().FirstOrDefault()?.State;
        return Flow.Completed;
    }

    protected override Flow ShowInitiation()
    {
        Track("dialog_show");
        return base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        await base.ShowCompletion();
        // RunBlocked logs an error in Enter instead of passing it on, so the entries start even if
        // the opening failed.
        await RunBlocked(Enter);
        Next();
    }

    protected override async Flow HideInitiation()
    {
        Track("dialog_hide");
        _typing?.Cancel();
        await base.HideInitiation();
        await RunBlocked(Leave);
    }

    protected override Flow HideCompletion()
    {
        // Whatever cut the dialog short: the HUD and the player's input come back.
        ShowHud();
        _blocks.ForEach(block => block.Dispose());
        _blocks.Clear();
        return base.HideCompletion();
    }

    private async Flow Enter()
    {
        _animator.Play(DEFAULT);
        _order.SetOrder(Model.Cinematic ? CinemaModeCanvasSortingOrder : UsualSortingOrder);
        if (Model.Cinematic)
        {
            _animator.SetBool(CINEMA_MODE, true);
            // If the window is destroyed during this wait, the cancellation skips the lines below:
            // no HIDE is sent, and none has to be undone.
            await Flow.Delay(CinemaShowingDelay + HideHUDDelay, DestroyToken);
            _hasHiddenHud = true;
            Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        }

        // The bubble slides in from the left if place 0 has a line anywhere in the dialog,
        // otherwise from the right.
        var isLeft = Entries.OfType<DialogEntry.Speech>().Any(speech => speech.Index == 0);
        _animator.Play(isLeft ? TWEEN_LEFT : TWEEN_RIGHT);
    }

    private async Flow Leave()
    {
        _next.Clicked = null;
        _next.SceneObject.SetActive(false);
        _animator.SetTrigger(TWEEN_OUT);
        _speakers.ForEach(speaker => speaker.SetVisible(false));
        if (Model.Cinematic)
        {
            // A cinematic dialog waits 0.4 s before the HUD returns and the bars leave, and 0.25 s
            // more below, which is the length of the Ending state.
            await Flow.Delay(CinemaShowingDelay + 0.2f, DestroyToken);
            ShowHud();
            _animator.SetBool(CINEMA_MODE, false);
        }

        // Also leaves time for the Out state, which takes 0.2 s.
        await Flow.Delay(0.25f, DestroyToken);
    }

    private void ShowHud()
    {
        if (_hasHiddenHud)
        {
            _hasHiddenHud = false;
            Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        }
    }

    private void Next()
    {
        _animator.SetBool(WAITS, false);
        // The index moves only while the window stays open. A dialog without entries gets 0 >= 0
        // here and hides at once.
        if (IsDestroyed || IsHideInProgress || ++_index >= Entries.Count)
        {
            Hide().SafeForget();
            return;
        }

        switch (Entries[_index])
        {
            case DialogEntry.Speaker speaker:
                Place(speaker).SafeForget();
                break;
            case DialogEntry.Speech speech:
                Say(speech).SafeForget();
                break;
            // Other entries, such as a Flynote, show nothing, but still need a tap to go on.
            default:
                WaitForTap();
                break;
        }
    }

    private void WaitForTap()
    {
        // Takes the place of StopText, so the same tap that completed a line now goes on.
        _next.Clicked = Next;
        _animator.SetBool(WAITS, true);
    }

    private void Skip()
    {
        Track("dialog_skip");
        _typing?.Cancel();
        Hide().SafeForget();
    }

    /// <summary>Who comes, and who goes. That needs no tap.</summary>
    private async Flow Place(DialogEntry.Speaker entry)
    {
        // Each place is handled by its number. If the entry names only place 0, that one comes and
        // the others hide, or stay if Reset is false. A state with an empty name or mood hides its
        // place even then.
        await RunBlocked(() => Flow.WhenAll(_speakers.Select((view, index) => entry.GetState(index) switch
        {
            { RuntimeKeyIsValid: true } state => Come(view, state),
            null when !entry.Reset => Flow.Completed,
            _ => view.Hide(),
        }).ToArray()));
        // Runs when all have finished moving, so a line that follows starts with everybody in
        // place.
        Next();
    }

    private static Flow Come(SpeakerView view, DialogEntry.SpeakerState state)
    {
        view.SetDefaults(state.Name, state.State);
        return view.Show(state.Name, state.State);
    }

    /// <summary>Runs something during which taps don't count. An error in it must not end the dialog.</summary>
    private async Flow RunBlocked(Func<Flow> action)
    {
        // Held in _blocks as well, so that HideCompletion can release it if the window closes
        // while the action still runs.
        var block = EventSystemContainer.Block(this);
        _blocks.Add(block);
        try
        {
            await action();
        }
        catch (OperationCanceledException)
        {
            // The window went in the middle of it.
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        finally
        {
            _blocks.Remove(block);
            block.Dispose();
        }
    }

    private void Track(string name) => KTS.LogEvent(name, new OrderedDictionary<string, object?>
    {
        ["dialog_id"] = Model.Dialog.AssetName,
        ["speaker_state"] = _lastSpeakerState,
        ["skippable"] = Model.Skippable,
    });
}
