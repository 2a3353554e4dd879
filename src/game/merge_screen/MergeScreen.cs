using Core.Common.Components;
using Core.Diagnostic;
using Core.UI;
using Core.UI.Components.HUD;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Engine.Input;
using Game.Analytics;
using Game.Kovra;
using Game.Look;
using Game.Merge;
using Game.Merge.Events;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using Game.Meta;

namespace Game.UI;

/// <summary>
/// The window in which the merge board is played. It shows what the board's manager decides, and decides nothing itself.
/// </summary>
public sealed partial class MergeScreen
    : UIComponent, IUpdate, IWidgetVisibilityController, EventSystemContainer.IBackButtonListener
{
    private const string CrashTag = "MMergeScreen";

    private CancellationTokenSource? _cancellationTokenSource;
    private IDisposable? _attention;

    // At home, work is paid with it.
    private SceneObject _oil = null!;

    /// <summary>The player closes the screen with its button.</summary>
    public event Action? ScreenClose;

    public MergeBoardGrid Grid { get; private set; } = null!;

    public MergeDragItem DragItem { get; private set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject]
    private MergeBoardManager Manager { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private WidgetController WidgetController { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IDiagnostic Diagnostic { get; set; } = null!;

    [Inject]
    private MergeScreenTracker Tracker { get; set; } = null!;

    /// <summary>Ends with the present showing of the screen.</summary>
    private CancellationToken ShowingToken => (_cancellationTokenSource ??= new CancellationTokenSource()).Token;

    public WidgetState GetWidgetVisibility(string guid) => WidgetState.Full;

    public void OnBackButton() => Hide().SafeForget();

    /// <summary>Returns when the screen can take the place of the map at once.</summary>
    public Flow Prepare() => Panels.PrepareBackdrop(_background.Picture!);

    /// <summary>Shows everything anew.</summary>
    public void Refresh()
    {
        SetUILock(false);
        _itemInfoTooltip.SetItem(null);
        Manager.Refresh();
        SpawnQuests().SafeForget();
        SpawnOrderCards().SafeForget();
    }

    void IUpdate.Update()
    {
        // Below a window nobody could follow a hint.
        var isCovered = WindowManager.IsCovering(Grid.Transform);
        if (isCovered || InputState.Current.AnyWentDown)
        {
            HintManager.ResetHint();
        }

        if (!isCovered && !HintManager.HasActiveHint)
        {
            HintManager.Tick();
        }
    }

    // A crash report says so also for those who never opened it.
    [Inject]
    private void Begin() => Diagnostic.SetTag(CrashTag, "closed");

    protected override Flow ShowInitiation()
    {
        _attention ??= Attention.Hold(isLasting: true, Attention.Board);
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        IsQuestsListReady = false;
        Transform.SetLast();
        return Flow.Completed;
    }

    protected override async Flow ShowCompletion()
    {
        Appear();
        Diagnostic.SetTag(CrashTag, "opened");
        Tracker.ShowScreen();
        MergeContext.IsBoardOpen = true;
        EventSystemContainer.Instance?.RegisterBackButtonListener(this);
        HintManager.ResetHint();
        Dispatcher.Dispatch(new MergeEvent(MergeEvent.RESET_HOME_HINT));
        WidgetController.Push(this);
        Refresh();
        await Flow.NextFrame();
        Dispatcher.Dispatch(new MergeScreenEvent(MergeScreenEvent.SHOWN, this));
    }

    protected override Flow HideInitiation()
    {
        EventSystemContainer.Instance?.UnregisterBackButtonListener(this);
        Manager.InterruptDragItem();
        HintManager.TrackUserActionForAnalytics(MergeHintType.HomeButton);
        return Leave();
    }

    protected override Flow HideCompletion()
    {
        Diagnostic.SetTag(CrashTag, "closed");
        HintManager.ResetHint();
        WidgetController.Remove(this);
        if (MergeContext.IsBoardOpen)
        {
            Tracker.HideScreen();
        }

        CancelAndDispose(ref _cancellationTokenSource);
        MergeContext.IsBoardOpen = false;
        Dispatcher.Dispatch(new MergeScreenEvent(MergeScreenEvent.HIDE, this));
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        FadeSea();
        LetGo();
        return Flow.Completed;
    }

    protected override void OnDestroy()
    {
        CancelAndDispose(ref _cancellationTokenSource);
        LetGo();
    }

    private void LetGo()
    {
        _attention?.Dispose();
        _attention = null;
    }

    [Inject]
    private void Inject(Container container, MergeScreenMediator mediator, MergeCellContentViewFactory viewFactory)
    {
        _background.Picture = MergeContext.AssetsConfig?.BackgroundSprite ?? _background.Picture;
        viewFactory.InstancesStorageContainer = _poolStorageContainer;
        HintManager.ResetHint();
        _oil.SetActive(MergeContext.Config is HomeLocationConfig);

        // The board puts its items into the cells as soon as it hears of the screen, so they must be ready.
        container.InjectTree(Grid.SceneObject);
        mediator.Register(this);
    }
}
