/*
 * Asks for the template at FrameMonitorIntegration.Address, the monitor's switch, to be placed
 * under AdminOverlay.ROOT.
 */
using Core.Admin;
using Core.UI.ModuleInjection;

namespace Game.FrameMonitorIntegration;

/// <summary>Brings the monitor's switch to every place.</summary>
public sealed class FrameMonitorInjectionController : IAdminController
{
    public IUIModuleInjection GetInjection() =>
        new UIModuleInjection(FrameMonitorIntegration.Address, AdminOverlay.ROOT, "FrameMonitorInjection", order: 200);
}
