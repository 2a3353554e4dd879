using Core.Common.Extensions;
using Engine.Motion;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Shows a whole number, and counts it up or down to another.</summary>
public sealed class BurstAnimator : Component
{
    private int _current;
    private Tween? _tweener;

    /// <summary>Writes 1234567 as 1 234 567.</summary>
    public bool UseNumberGroups { get; set; }

    /// <summary>What stands behind the number.</summary>
    public string Ending { get; set; } = "";

    /// <summary>The label; the one beside it, unless another is given.</summary>
    public Label? Text { get; set; }

    /// <summary>A text around the number, which becomes its parameter.</summary>
    public LocalizationModule? LocalizationModule { get; set; }

    public bool UseText => Text is not null && LocalizationModule is null;

    /// <summary>Seconds until the count is over.</summary>
    public float Remains => _tweener is { IsAlive: true } tween ? tween.Duration - tween.Elapsed : 0;

    public void Initialize(int value)
    {
        Stop();
        Show(value);
    }

    public void Animate(long value, float duration)
    {
        Stop();
        _tweener = Tween.Value(_current, value, duration, step => Show((int)step)).LiveWith(this);
    }

    public void Stop() => _tweener?.Kill();

    private void Show(int value)
    {
        _current = value;
        Text ??= SceneObject.Get<Label>();
        if (LocalizationModule is not null)
        {
            LocalizationModule.UpdateParameters([value]);
        }
        else if (Text is not null)
        {
            Text.Text = (UseNumberGroups ? value.ToNumberGroups() : value.ToString()) + Ending;
        }
    }
}
