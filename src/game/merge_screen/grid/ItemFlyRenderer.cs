/*
 * Gives the item a canvas with its own sorting key during a flight and holds Attention for as
 * long.
 */
using Engine.Drawing;
using Engine.Ui;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>Lifts a cell's item above all others while it flies.</summary>
public sealed class ItemFlyRenderer : Component
{
    private IDisposable? _attention;

    public SortingKey SortingKey { get; init; }

    [Inject]
    private Attention Attention { get; set; } = null!;

    public void StartFly()
    {
        // A second start without a stop keeps the first hold, so that one Dispose is enough.
        _attention ??= Attention.Hold();
        var canvas = SceneObject.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingKey = SortingKey;
    }

    public void StopFly()
    {
        SceneObject.Get<Canvas>()?.Destroy();
        LetGo();
    }

    /// <summary>
    /// Frees the hold even if StopFly is not called.
    /// </summary>
    protected override void OnDisable() => LetGo();

    private void LetGo()
    {
        _attention?.Dispose();
        _attention = null;
    }
}
