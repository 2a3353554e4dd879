using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;
using Game.UI;

namespace Game.Processes;

/// <summary>What all timers over objects look like: the time left, and above it a button for the impatient.</summary>
internal sealed class ProcessInlayParts
{
    private const float Width = 132 * Sizes.Unit;
    private const float Height = 40 * Sizes.Unit;
    private const float ButtonHeight = 50 * Sizes.Unit;
    private const float Tail = 16 * Sizes.Unit;

    // How far the tail points into the object, so that nobody takes the timer for that of what stands behind.
    private const float Depth = 30 * Sizes.Unit;

    public required Timer Timer { get; init; }

    public required TransformWorldAttachTarget AttachTarget { get; init; }

    public SceneObject? FreeButton { get; private set; }

    public SceneObject? PayButton { get; private set; }

    public Label? Cost { get; private set; }

    public static ProcessInlayParts Draw(Ui inlay, Action onFree, Action? onPay)
    {
        var parts = Draw(inlay, out _);
        parts.FreeButton = inlay.Child("Free").Anchor(0.5f, 1).Pivot(0.5f, 1).GreenButton("ui.speedup.free", onFree, Width, ButtonHeight);
        if (onPay is not null)
        {
            var pay = inlay.Child("Pay").Anchor(0.5f, 1).Pivot(0.5f, 1);
            parts.Cost = pay.PriceButton(onPay, Width, ButtonHeight).Amount;
            parts.PayButton = pay;
        }

        return parts;
    }

    /// <summary>Draws only the time, which may make room for something else.</summary>
    public static ProcessInlayParts Draw(Ui inlay, out Ui time)
    {
        const float Whole = Tail + Height + ButtonHeight;
        inlay.Pivot(0.5f, Depth / Whole).Size(Width, Whole).Canvas(SortingLayer.HUDUnderground).Add<ScaleKeeper>();
        time = inlay.Child("Time").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, Tail).Size(Width, Height).Image("ui/hud_pill");
        time.Add<UIRaycastBlock>();
        time.Child("Tail").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, -Tail).Size(Tail * 2, Tail * 1.5f).Image("ui/hud_pill_tail").Untouchable();
        time.Child("Clock").Anchor(0, 0.5f).At(Height * 0.25f, 0).Size(Height * 1.2f, Height * 1.2f).Icon("ui/icon_time").Untouchable();
        return new ProcessInlayParts
        {
            Timer = time.Child("Left").Fill(left: Height * 0.8f, right: Height * 0.25f).Number(Sizes.Count).Untouchable().Add<Timer>(),
            AttachTarget = inlay.Element.Add(new TransformWorldAttachTarget { GivesWay = true }),
        };
    }
}
