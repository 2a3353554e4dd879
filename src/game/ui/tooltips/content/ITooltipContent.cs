using Core.UI.ModuleInjection;

namespace Core.UI.Tooltips;

/// <summary>A piece of content with a part of its own to play when its tooltip has opened, and before it closes.</summary>
public interface ITooltipContent : IUIModule
{
    Flow Show();

    Flow Hide();
}
