using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;

namespace Core.UI;

/// <summary>
/// The dimming layer behind a window, beside the image that it fades. Bind a button's click to
/// <see cref="OnClickHandler"/>.
/// </summary>
public sealed class UIVeil : Component
{
    // The tap that opened a window must not close it through the new veil.
    private const double DeafTime = 0.4;

    private Image _image = null!;
    private double _hearsFrom;

    /// <summary>What a tap beside the window does.</summary>
    public Action? OnClick { get; set; }

    /// <summary>The colour of the whole veil: that of its image, as built.</summary>
    public Color Color { get; set; }

    public float ShowDuration { get; set; } = 0.15f;

    public float HideDuration { get; set; } = 0.15f;

    /// <summary>Fades to the full colour, from another or from what there is.</summary>
    public Flow Show(Color? from = null, bool instant = false)
    {
        if (from is { } start && !instant)
        {
            _image.Color = start;
        }

        return Fade(Color, ShowDuration, instant);
    }

    /// <summary>Fades away, or to another colour.</summary>
    public Flow Hide(Color? to = null, bool instant = false) => Fade(to ?? Color.Clear, HideDuration, instant);

    public void OnClickHandler()
    {
        if (Clock.Current.Time >= _hearsFrom)
        {
            OnClick?.Invoke();
        }
    }

    protected override void OnCreate()
    {
        _image = SceneObject.GetOrAdd<Image>();
        Color = _image.Color;
        _image.Color = Color.Clear;
    }

    protected override void OnEnable() => _hearsFrom = Clock.Current.Time + DeafTime;

    private Flow Fade(Color color, float duration, bool instant)
    {
        RunningTweens.Current.Kill(_image);
        if (!instant)
        {
            return _image.ColorTo(color, duration).ToFlow();
        }

        _image.Color = color;
        return Flow.Completed;
    }
}
