using Engine.Ui;

namespace Game.UI;

/// <summary>An image that is shown up to the progress.</summary>
public sealed class ProgressView : ProgressDisplay
{
    public Image FillImage { get; init; } = null!;

    protected override void UpdateProgress() => FillImage.FillAmount = Progress;
}
