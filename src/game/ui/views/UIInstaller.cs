using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Widget;
using Core.UI.Components.Window;
using Game.UI;

namespace Core.UI;

/// <summary>What every scene needs to show views. Bound for the whole application, since loading screens come first.</summary>
public sealed class UIInstaller : Installer
{
    public override void Install()
    {
        Container.Add<UIManager>(As.Interfaces);
        Container.Add<UIVeilManager>();
        Container.Add<Attention>();
        Container.Add<WindowManager>();
        Container.Add<WidgetController>().Eager();
        Container.Add<AnchorManager>(As.Interfaces).Eager();
        Container.Add<HudController>().Eager();
    }
}
