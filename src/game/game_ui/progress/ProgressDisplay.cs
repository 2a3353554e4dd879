/*
 * Keeps a progress value and has the subclass draw it on each perceptible change and whenever the
 * component is enabled.
 */
namespace Game.UI;

/// <summary>Shows how far something has come.</summary>
public abstract class ProgressDisplay : Component
{
    private const float Imperceptible = 0.000001f;

    private float _progress;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            // The tolerance is relative: from 0.5 to 0.5000001 nothing is redrawn, while any step
            // away from 0 counts.
            if (MathF.Abs(value - _progress) > Imperceptible * MathF.Max(MathF.Abs(value), MathF.Abs(_progress)))
            {
                _progress = value;
                UpdateProgress();
            }
        }
    }

    protected abstract void UpdateProgress();

    protected override void OnEnable() => UpdateProgress();
}
