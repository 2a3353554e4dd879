/*
 * Adds a round button to a HUD column and, on a click, asks the window queue for the settings
 * unless the tutorial locker forbids it.
 */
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

    public static void AddTo(Ui column)
    {
        var button = column.Child("Settings");
        button.RoundButton(Paint.Blue, "ui/icon_gear", button.Add<SettingsButton>().Open);
    }

    private void Open()
    {
        if (!Locker.Check())
        {
            // If its turn in the queue comes more than a second after the click, the window is
            // dropped instead of opening late.
            Windows.Show(new SettingsModel(), timeout: 1);
        }
    }
}
