/*
 * Answers from the HUD last set, and with false while there is none.
 */
namespace Core.UI.Components.HUD;

public sealed class HudController : IHudController
{
    private IHud? _hud;

    public IHud? Instance
    {
        set => _hud = value;
    }

    public bool IsHudVisible => _hud?.IsVisible ?? false;
}
