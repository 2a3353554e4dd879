using Engine.Drawing;
using Engine.Ui;

namespace Game.Tutorial;

/// <summary>Lays an element of the canvas above others until it is disposed. Then the element is as it was.</summary>
public sealed class LiftedElement : IDisposable
{
    private readonly Canvas _canvas;
    private readonly (bool OverridesSorting, SortingKey Key)? _before;
    private readonly CanvasGroup? _cover;

    /// <param name="element">What is lifted, with all below it.</param>
    /// <param name="layer">Where it lies meanwhile.</param>
    /// <param name="isTouchable">Whether the player can use it there.</param>
    public LiftedElement(SceneObject element, SortingLayer layer, bool isTouchable)
    {
        if (element.Get<Canvas>() is { } canvas)
        {
            _canvas = canvas;
            _before = (canvas.OverridesSorting, canvas.SortingKey);
        }
        else
        {
            _canvas = element.Add<Canvas>();
            if (!isTouchable && element.Get<CanvasGroup>() is null)
            {
                _cover = element.Add<CanvasGroup>();
                _cover.BlocksPointer = false;
            }
        }

        _canvas.SortingKey = new SortingKey(layer, 0);
        _canvas.OverridesSorting = true;
    }

    public void Dispose()
    {
        if (_canvas.IsDestroyed)
        {
            return;
        }

        if (_before is { } before)
        {
            (_canvas.OverridesSorting, _canvas.SortingKey) = before;
        }
        else
        {
            _cover?.Destroy();
            _canvas.Destroy();
        }
    }
}
