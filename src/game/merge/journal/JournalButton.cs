/*
 * Runs the journal button: when it is active, what a click opens, and how the book waves for a new
 * quest. Execute starts Wave, which plays the opening, the open loop, the closing and the rest
 * pose in turn while _timeout runs down. State, _timeout and _routine are shared between them:
 * Execute either refills the time or replaces the routine, and ResetAnimation, on a permitted
 * click or on disabling, cancels it and puts the book to rest. The template's Build has to fill
 * the view fields first.
 */
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Ui;
using Game.Kovra;
using Game.Merge.Configs;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial;
using Game.UI;

namespace Game.Journal;

/// <summary>Opens the journal from the HUD, and waves when there is a new quest.</summary>
public sealed partial class JournalButton : UIModule
{
    public const string ACT_STATE = "Active";
    public const string INACT_STATE = "Inactive";

    private const float AttentionTime = 3;
    private const float FadeTime = 0.2f;

    /// <summary>
    /// Belongs to the latest wave. It is cancelled before another starts, so that two waves don't
    /// drive one book.
    /// </summary>
    private CancellationTokenSource? _routine;
    private float _timeout;
    private StateViewContainer _stateView = null!;
    private Animator _book = null!;
    // Seen only while the book is open.
    private CanvasGroup _extras = null!;
    private Anchor _anchor = null!;
    /// <summary>
    /// Once set it stays set, so later calls of SetActive keep the button active even when the
    /// requirement isn't met.
    /// </summary>
    private bool _isActivated;

    /// <summary>
    /// The names tie these members to the animator: the template registers the states with nameof,
    /// and Play looks them up with ToString.
    /// </summary>
    public enum States
    {
        journal_open = 0,
        journal_open_idle = 1,
        journal_close = 2,
        journal_idle = 3,
    }

    /// <summary>What the book does.</summary>
    public States State { get; private set; } = States.journal_close;

    [Inject]
    private ViewRequirements Requirements { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    /// <summary>Waves for some seconds; once open, the book only stays open longer.</summary>
    [EventHandler(QuestEvent.LAST_ACTIVATED)]
    public void Execute()
    {
        if (!SceneObject.IsActive || _stateView.State == INACT_STATE)
        {
            return;
        }

        _timeout = AttentionTime;
        // An open book only gets its time refilled: an event 2 seconds into the loop makes it stay
        // open for about 5 in all. In any other state the wave is started anew.
        if (State != States.journal_open_idle)
        {
            CancelAndDispose(ref _routine);
            _routine = new CancellationTokenSource();
            Wave(_routine.Token).SafeForget();
        }
    }

    protected override void OnDisable() => ResetAnimation();

    /// <summary>
    /// As an injected method it also runs at injection, so the button gets its state before the
    /// first of these events.
    /// </summary>
    [Inject]
    [EventHandler(HUDEvent.SHOW)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(TutorialEvent.COMPLETED)]
    private void SetActive() => _stateView.State = _isActivated || RequirementChecker.Check(Requirements.JournalButton) ? ACT_STATE : INACT_STATE;

    [EventHandler(GameTutorialEvent.HARD_ACTIVATE_BUTTON)]
    private void OnHardActivateButton(string value)
    {
        if (value == _anchor.Id)
        {
            _isActivated = true;
            _stateView.State = ACT_STATE;
        }
    }

    private void OnButtonClick()
    {
        // A true result from the locker means that the click is ignored.
        if (!UITutorialLocker.Check())
        {
            ResetAnimation();
            WindowManager.Show(new ItemsJournalPopupModel());
        }
    }

    private async Flow Wave(CancellationToken token)
    {
        _ = _extras.FadeTo(1, FadeTime);
        // A wave restarted while the book is still opening finds this state already set and goes
        // straight on to the open loop.
        if (State != States.journal_open)
        {
            await Play(States.journal_open, token);
        }

        // Not awaited, because the countdown below, and not the length of the clip, decides when
        // the book closes.
        Play(States.journal_open_idle, token).SafeForget();
        while (_timeout > 0)
        {
            await Flow.NextFrame(token);
            _timeout -= Clock.Current.Delta;
        }

        _ = _extras.FadeTo(0, FadeTime);
        await Play(States.journal_close, token);
        Play(States.journal_idle, token).SafeForget();
    }

    /// <summary>
    /// State changes before the delay begins, so it is right at once even for callers that don't
    /// await. The returned flow lasts as long as the clip and ends early with the token.
    /// </summary>
    private Flow Play(States state, CancellationToken token)
    {
        State = state;
        _book.Play(state.ToString());
        return Flow.Delay(_book.Current().Length, token);
    }

    private void ResetAnimation()
    {
        // Cancelled first, so the wave can't go on to play its next state over the rest pose.
        CancelAndDispose(ref _routine);
        _extras.Alpha = 0;
        State = States.journal_idle;
        _book.Play(State.ToString());
    }
}
