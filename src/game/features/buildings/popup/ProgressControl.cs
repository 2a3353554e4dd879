using Game.Look;

namespace Game.Meta.UI.BuildingPopup;

/// <summary>Says how many of the points are there, in a bar and in numbers.</summary>
public sealed class ProgressControl : Component
{
    private ProgressBar Bar => field ??= SceneObject.Get<ProgressBar>()!;

    public void UpdateProgress(int current, int max)
    {
        Bar.Value = max > 0 ? (float)current / max : 1;
        Bar.Label.Text = $"{current}/{max}";
    }
}
