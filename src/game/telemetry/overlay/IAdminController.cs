using Core.UI.ModuleInjection;

namespace Core.Admin;

/// <summary>A service with a tool of its own that lies over everything, for those who work on the game.</summary>
public interface IAdminController
{
    /// <summary>The tool, for the slot <see cref="AdminOverlay.ROOT"/>; none where there is nothing to use it on.</summary>
    IUIModuleInjection? GetInjection();
}
