/*
 * Drives the cover's hole through the show and hide steps of the screen. Showing switches the hole
 * on and closes it; hiding opens it and only then switches it off, so the opening can be seen.
 * Injection registers the screen with the UI manager, and HideCompletion takes it out again.
 */
using Core.UI;
using Engine.Motion;

namespace Game.UI.Transition;

/// <summary>A cover with a round hole that closes, and opens again.</summary>
public sealed partial class DefaultLoadingScreen : UIComponent, ISingleInstance
{
    private const float Duration = 0.5f;

    private UIHole _hole = null!;

    [Inject]
    private IUIManager UIManager { get; set; } = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hole.SetState(false);
    }

    protected override Flow ShowCompletion()
    {
        _hole.SetState(true);
        return AnimateHole(dark: true);
    }

    protected override async Flow HideInitiation()
    {
        await AnimateHole(dark: false);
        _hole.SetState(false);
    }

    protected override Flow HideCompletion()
    {
        UIManager.Unregister(this);
        return Flow.Completed;
    }

    [Inject]
    private void Register() => UIManager.Register(this);

    private async Flow AnimateHole(bool dark)
    {
        var (from, to) = dark ? (1, 0) : (0, 1);
        OpenHole(from);
        await Flow.NextFrame();
        await Tween.Value(from, (float)to, Duration, OpenHole).LiveWith(this);
        await Flow.NextFrame();
        OpenHole(to);
        await Flow.NextFrame();
    }

    /// <summary>
    /// A share of 1 gives radius 1 and alpha 0, the open end; 0 gives radius 0 and alpha 1, the
    /// closed one. At 0.25 the alpha is 0.75.
    /// </summary>
    private void OpenHole(float share)
    {
        _hole.Radius = share;
        _hole.Smooth = share;
        _hole.Alpha = 1 - share;
    }
}
