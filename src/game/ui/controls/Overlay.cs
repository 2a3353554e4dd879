using Core.UI.ModuleInjection;

namespace Core.UI.Components;

/// <summary>Shows modules over everything, for anybody who asks with an <see cref="OverlayEvent"/>.</summary>
public class Overlay : UIComponent
{
    /// <summary>Has the slots that modules ask for.</summary>
    public required UIModuleInjector Injector { get; init; }

    [EventHandler(OverlayEvent.INJECT)]
    public void OnInject(IUIModuleInjection injection) => Injector.Inject(injection).SafeForget();

    [EventHandler(OverlayEvent.REJECT)]
    public void OnReject(IUIModuleInjection injection) => Injector.Reject(injection);
}

public sealed class OverlayEvent(string type, IUIModuleInjection injection) : Event(type)
{
    public const string INJECT = "OverlayEvent.INJECT";
    public const string REJECT = "OverlayEvent.REJECT";

    public IUIModuleInjection Injection { get; } = injection;
}
