using Core.UI.Utils;
using Engine.Drawing;

namespace Core.UI.Components.Widget;

/// <summary>
/// A widget of the HUD. It learns who decides about it through <see cref="OnWidgetVisible"/>, asks there with its own id
/// and shows itself accordingly.
/// </summary>
public class WidgetComponent : Component
{
    private const int LayerOrder = 20;

    private Engine.Ui.Button? _button;
    private bool _overlay;

    [EventHandler(WidgetVisibilityEvent.UPDATE)]
    public void OnWidgetVisibility(IWidgetVisibilityController visibilityController) => OnWidgetVisible(visibilityController);

    public virtual void SetInteractable(bool interactable)
    {
        if (_button is not null)
        {
            _button.IsInteractable = interactable;
        }
    }

    /// <summary>Lifts the widget above veils.</summary>
    public void PushLayer()
    {
        _overlay = true;
        CanvasHighlightUtil.Highlight(SceneObject, SortingLayer.UI, LayerOrder);
    }

    /// <summary>Puts the widget back at the end of the frame, unless it is lifted again before.</summary>
    public void PopLayer()
    {
        if (_overlay)
        {
            _overlay = false;
            LeaveLayer().SafeForget();
        }
    }

    protected virtual void OnWidgetVisible(IWidgetVisibilityController visibilityController)
    {
    }

    protected override void OnCreate() => _button = SceneObject.Get<Engine.Ui.Button>();

    private async Flow LeaveLayer()
    {
        await Flow.EndOfFrame();
        if (!_overlay)
        {
            CanvasHighlightUtil.ClearHighlight(SceneObject);
        }
    }
}
