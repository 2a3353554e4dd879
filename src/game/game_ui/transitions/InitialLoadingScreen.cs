using Core.Build;
using Core.Common;
using Core.Common.Extensions;
using Core.Localization;
using Core.Setup;
using Core.UI;
using Engine.Motion;
using Engine.Text;
using Game.Look;

namespace Game.UI.Transition;

/// <summary>
/// The first thing that the player sees, and what covers a new beginning. It stays until everything that the game needs is ready.
/// </summary>
public sealed partial class InitialLoadingScreen : UIComponent, ISingleInstance, IUpdate
{
    private const float Duration = 0.5f;

    // A moment to see the full bar.
    private const float FullTime = 0.15f;

    private Label _version = null!;
    private Label _vendorID = null!;
    private ProgressBar _bar = null!;
    private Label _hintText = null!;
    private string[] _hintKeys = [];
    private Tween? _progressAnimation;
    private float _progress = -1;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    [Inject]
    private ISetupManager SetupManager { get; set; } = null!;

    [Inject(Optional = true)]
    private ILocalizationManager? LocalizationManager { get; set; }

    void IUpdate.Update() => UpdateProgress(SetupManager.Progress(RequiredSetup.ID_LIST), instant: true);

    /// <summary>Moves the bar; only a slow move counts the percents, too.</summary>
    public void UpdateProgress(float value, bool instant)
    {
        if (value == _progress)
        {
            return;
        }

        _progress = value;
        _progressAnimation?.Kill();
        if (instant)
        {
            _bar.Value = value;
            return;
        }

        _progressAnimation = Tween.Value(_bar.Value, value, Duration, ShowPercents).With(Ease.Linear).LiveWith(this);
    }

    [EventHandler(SetupEvent.SUCCESS)]
    public void OnSetupSuccess(SetupEvent @event)
    {
        if (@event.SetupIDs.Contains(SetupID.Localization))
        {
            ShowHint();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        UpdateProgress(0, instant: true);
    }

    protected override void OnStart()
    {
        _version.Text = $"v{Device.Version} ({BuildConstants.BundleVersionCode})";
        _vendorID.Text = $"ID: {Device.UserID}";
    }

    protected override Flow ShowInitiation()
    {
        if (SetupManager.IsReady(SetupID.Localization))
        {
            ShowHint();
        }

        return Flow.Completed;
    }

    // It is seen whole from the first frame on. After that, what comes onto the stage waits for its pictures.
    protected override Flow ShowCompletion() => Flow.EndOfFrame();

    protected override async Flow HideInitiation()
    {
        while (_bar.Value < 1)
        {
            await Flow.EndOfFrame();
        }

        await Flow.Delay(FullTime);
    }

    protected override Flow HideCompletion()
    {
        UIManager.Unregister(this);
        return Flow.Completed;
    }

    [Inject]
    private void Register() => UIManager.Register(this);

    private void ShowHint() => _hintText.Text = LocalizationManager?.Localize(_hintKeys.Random()) ?? "";

    private void ShowPercents(float value)
    {
        _bar.Value = value;
        _bar.Label.Text = $"{MathF.Round(value * 100)}%";
    }
}
