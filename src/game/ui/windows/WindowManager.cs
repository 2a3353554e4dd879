using Core.Common.Components;
using Core.UI.Components.Widget;

namespace Core.UI.Components.Window;

/// <summary>
/// Opens windows, at once and over each other. The pointer is off until a window is fully shown; every phase is told as a
/// <see cref="WindowEvent"/>.
/// </summary>
public sealed class WindowManager : UIController<WindowModel>
{
    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WidgetController WidgetController { get; set; } = null!;

    protected override async Flow ShowInternal<T>(T model)
    {
        using var block = EventSystemContainer.Block(model);
        await base.ShowInternal(model);
    }

    protected override void ObserveInitiation<T>(T model, UIComponent<T> view) =>
        WidgetController.Push(view as IWidgetVisibilityController);

    protected override void ShowInitiation<T>(T model, UIComponent<T> view) =>
        Tell(WindowEvent.SHOW_INITIATION, view, model);

    protected override void ShowCompletion<T>(T model, UIComponent<T> view) =>
        Tell(WindowEvent.SHOW_COMPLETION, view, model);

    protected override void HideInitiation<T>(T model, UIComponent<T> view) =>
        Tell(WindowEvent.HIDE_INITIATION, view, model);

    protected override void HideCompletion<T>(T model, UIComponent<T> view) =>
        Tell(WindowEvent.HIDE_COMPLETION, view, model);

    protected override void ObserveCompletion<T>(T model, UIComponent<T> view) =>
        WidgetController.Remove(view as IWidgetVisibilityController);

    protected override void ComponentRemoved(UIComponent view) => Tell(WindowEvent.REMOVED, view, model: null);

    private void Tell(string phase, UIComponent view, WindowModel? model) =>
        Dispatcher.Dispatch(new WindowEvent(phase, view.GetType(), model));
}
