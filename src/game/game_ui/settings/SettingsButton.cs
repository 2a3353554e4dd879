using Engine.Ui;
using Game.Look;
using Game.UI;
using Game.UI.Queue;

namespace Game.Settings;

/// <summary>Opens the settings from a HUD.</summary>
public sealed class SettingsButton : Component
{
    [Inject]
    private UITutorialLocker Locker { get; set; } = null!;

    [Inject]
    private QueueWindowManager Windows { get; set; } = null!;

    /// <summary>Puts the button into the upper right corner.</summary>
    public static void AddTo(Ui hud)
    {
        var button = hud.Child("Settings").Anchor(1, 1).Pivot(1, 1).At(-Sizes.ScreenMargin, -Sizes.ScreenMargin);
        button.RoundButton(Paint.Blue, "ui/icon_gear", button.Add<SettingsButton>().Open);
    }

    private void Open()
    {
        if (!Locker.Check())
        {
            Windows.Show(new SettingsModel(), timeout: 1);
        }
    }
}
