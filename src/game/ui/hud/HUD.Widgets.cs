/*
 * Puts widget modules into the HUD through its injector and announces them with a WidgetEvent. The
 * list of widgets remembers what was asked for, so that AnimateShow can inject it all again after
 * the HUD's object was switched off. Without an injector, nothing is remembered or announced.
 */
using Core.UI.Components.Widget;
using Core.UI.ModuleInjection;

namespace Core.UI.Components.HUD;

public abstract partial class HUD
{
    private readonly List<IUIModuleInjection> _widgets = [];

    protected UIModuleInjector? ModuleInjector { get; set; }

    public async Flow InjectWidget(IUIModuleInjection? injection)
    {
        if (ModuleInjector is null || injection is null)
        {
            return;
        }

        // Dropping an entry with the same RootID and InstanceID first keeps a widget in the list
        // only once, also when it is brought back. This changes the list during injection, which
        // is why BringWidgetsBack hands over a copy.
        Forget(injection);
        _widgets.Add(injection);
        if (await ModuleInjector.Inject(injection) is { } module)
        {
            Dispatcher.Dispatch(new WidgetEvent(WidgetEvent.INJECT, module.InstanceID));
        }
    }

    public Flow InjectWidgets(IEnumerable<IUIModuleInjection>? injections) =>
        Flow.WhenAll((injections ?? []).Select(InjectWidget));

    public void RejectWidget(IUIModuleInjection? injection)
    {
        if (ModuleInjector is not null && injection is not null)
        {
            Forget(injection);
            ModuleInjector.Reject(injection);
            Dispatcher.Dispatch(new WidgetEvent(WidgetEvent.REJECT, injection.InstanceID));
        }
    }

    public void RejectWidgets(IEnumerable<IUIModuleInjection>? injections)
    {
        foreach (var injection in injections ?? [])
        {
            RejectWidget(injection);
        }
    }

    // Modules leave a view that is switched off.
    private void BringWidgetsBack() => InjectWidgets(_widgets.ToArray()).SafeForget();

    private void Forget(IUIModuleInjection injection) => _widgets.RemoveAll(
        widget => widget.RootID == injection.RootID && widget.InstanceID == injection.InstanceID);
}
