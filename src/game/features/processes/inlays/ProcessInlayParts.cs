/*
 * Builds the display of a running process from code. Draw sizes the inlay, puts a pill with a
 * clock and a Timer at its lower edge and the buttons at its upper edge, and returns the pieces
 * that the caller goes on working with. The pay button, its coin and its cost label exist only if
 * a pay action is given.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;
using Timer = Core.UI.Components.Timer;

namespace Game.Processes;

/// <summary>What all timers over objects look like: the time left, and above it a button for the impatient.</summary>
internal sealed class ProcessInlayParts
{
    private const float Width = 132 * Sizes.Unit;
    private const float Height = 40 * Sizes.Unit;
    private const float ButtonHeight = 50 * Sizes.Unit;

    public required Timer Timer { get; init; }

    public required TransformWorldAttachTarget AttachTarget { get; init; }

    public SceneObject? FreeButton { get; init; }

    public SceneObject? PayButton { get; init; }

    public Label? Cost { get; init; }

    public static ProcessInlayParts Draw(Ui inlay, Action onFree, Action? onPay)
    {
        // The inlay is 40 + 50 = 90 units high: the pill takes the lower 40 and a button the upper
        // 50, so they meet without overlapping.
        inlay.Pivot(0.5f, 0).Size(Width, Height + ButtonHeight).Canvas(SortingLayer.HUDUnderground);
        var pill = inlay.Child("Time").Anchor(0.5f, 0).Pivot(0.5f, 0).Size(Width, Height).Image("ui/hud_pill").Untouchable();
        pill.Child("Clock").Anchor(0, 0.5f).At(Height * 0.25f, 0).Size(Height * 1.2f, Height * 1.2f).Icon("ui/icon_time");
        var timer = pill.Child("Left").Fill(left: Height * 0.8f, right: Height * 0.25f).Number(Sizes.Count).Add<Timer>();

        var free = inlay.Child("Free").Anchor(0.5f, 1).Pivot(0.5f, 1).GreenButton("ui.speedup.free", onFree, Width, ButtonHeight);
        // Both buttons take the same place, so two visible ones would cover each other. Without
        // onPay, PayButton and Cost stay null and users must check them.
        var pay = onPay is null ? (Ui?)null : inlay.Child("Pay").Anchor(0.5f, 1).Pivot(0.5f, 1).GoldButton(default, onPay, Width, ButtonHeight);
        pay?.Child("Coin").Anchor(0.3f, 0.54f).Size(ButtonHeight * 0.66f, ButtonHeight * 0.66f).Icon("items/coin").Untouchable();
        return new ProcessInlayParts
        {
            Timer = timer,
            AttachTarget = inlay.Add<TransformWorldAttachTarget>(),
            FreeButton = free,
            PayButton = pay?.Element,
            Cost = pay?.Child("Cost").Fill(left: Width * 0.45f, right: Width * 0.1f, bottom: ButtonHeight * 0.08f)
                .Number(Sizes.Count, Inks.ProgressRim).Untouchable().Get<Label>(),
        };
    }
}
