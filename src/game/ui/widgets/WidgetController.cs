using Core.GameState;

namespace Core.UI.Components.Widget;

/// <summary>Knows who decides which HUD widgets are seen: whoever came last.</summary>
public sealed class WidgetController : IGameStateContainer
{
    private readonly List<IWidgetVisibilityController> _controllers = [];

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public void Push(IWidgetVisibilityController? controller)
    {
        if (controller is not null)
        {
            _controllers.Add(controller);
            Update(controller);
        }
    }

    /// <summary>Takes one entry of the controller away. If it was the last one, the one before it decides again.</summary>
    public void Remove(IWidgetVisibilityController? controller)
    {
        var index = controller is null ? -1 : _controllers.IndexOf(controller);
        if (index < 0)
        {
            return;
        }

        _controllers.RemoveAt(index);
        if (index == _controllers.Count)
        {
            Update(_controllers.LastOrDefault());
        }
    }

    /// <summary>Has all widgets ask this controller anew.</summary>
    public void Update(IWidgetVisibilityController? controller)
    {
        if (controller is not null)
        {
            Dispatcher.Dispatch(new WidgetVisibilityEvent(WidgetVisibilityEvent.UPDATE, controller));
        }
    }

    public void Clear() => _controllers.Clear();
}
