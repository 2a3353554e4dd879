/*
 * Runs the opening of a window from start to end while the base controller calls the phase
 * overrides, which pass through Tell to the dispatcher. ShowInternal spans the whole opening: it
 * waits for the base to show the window, then for the model's HideCompletion. A view that controls
 * widget visibility is pushed to the WidgetController in ObserveInitiation and taken out in
 * ObserveCompletion, so the two must stay a pair.
 */
using Core.Common.Components;
using Core.UI.Components.Widget;
using Engine.Ui;
using Game.UI;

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

    [Inject]
    private Attention Attention { get; set; } = null!;

    /// <summary>Whether the newest window lies over this element of the canvas.</summary>
    public bool IsCovering(Transform element)
    {
        if (Newest is not { } window)
        {
            return false;
        }

        // Climbs from the element to the root, and the nearest answer wins: the window itself
        // means the element is part of it, while a canvas with its own sorting is compared by key.
        for (var place = element; place is not null; place = place.Parent)
        {
            if (place == window.Transform)
            {
                return false;
            }

            if (place.SceneObject.Get<Canvas>() is { OverridesSorting: true } canvas)
            {
                return canvas.SortingKey.CompareTo(window.Canvas.SortingKey) < 0;
            }
        }

        // Neither the window nor a canvas with its own sorting was met on the way up, so the
        // element counts as covered.
        return true;
    }

    protected override async Flow ShowInternal<T>(T model)
    {
        // Lives to the end of the method, past the wait for HideCompletion, whereas the input
        // block below ends as soon as the base call does. Both are also released if that call
        // throws.
        using var shown = Attention.Hold(isLasting: true, model.Owner);
        using (EventSystemContainer.Block(model))
        {
            await base.ShowInternal(model);
        }

        await model.HideCompletion;
    }

    /// <summary>
    /// The cast gives null for a view that is no IWidgetVisibilityController, and that null is
    /// passed on, here and in ObserveCompletion.
    /// </summary>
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
