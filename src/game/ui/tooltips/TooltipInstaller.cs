/*
 * Registers the tooltip controller in the container as an eager binding.
 */
namespace Core.UI.Tooltips;

public sealed class TooltipInstaller : Installer
{
    public override void Install() => Container.Add<TooltipController>().Eager();
}
