using Engine.Drawing;
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>Lifts a cell's item above all others while it flies.</summary>
public sealed class ItemFlyRenderer : Component
{
    public SortingKey SortingKey { get; init; }

    public void StartFly()
    {
        var canvas = SceneObject.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingKey = SortingKey;
    }

    public void StopFly() => SceneObject.Get<Canvas>()?.Destroy();
}
