/*
 * Shows either a countdown to the next piece or the look for a full stock. Initialize finds the
 * rechargeable for the item and resets the count; each new count then chooses the look again.
 */
using Core.Common;
using Core.Items;
using Core.Items.Unverified;
using Core.UI.StateView;
using Timer = Core.UI.Components.Timer;

namespace Game.UI;

/// <summary>Counts an item that refills by itself, and says when the next piece comes.</summary>
public sealed class RechargeableWidget : Widget
{
    public const string PROGRESS = "Progress";
    public const string MAXIMUM = "Maximum";

    private Rechargeable? _rechargeable;

    public StateViewContainer Container { get; init; } = null!;

    public Timer Timer { get; init; } = null!;

    [Inject]
    private RechargeManager RechargeManager { get; set; } = null!;

    protected override void AmountUpdated(int count)
    {
        // Without a rechargeable there is no maximum to compare with.
        if (_rechargeable is not { } rechargeable)
        {
            return;
        }

        // With a maximum of 5, a count of 4 starts the countdown, while 5 or more stops it.
        if (count < rechargeable.Maximum)
        {
            // Passed as a function, so the timer can ask for the remaining time anew.
            Timer.Countdown(() => rechargeable.GetRechargeTime(full: false), Time.WidgetFormat);
            Container.State = PROGRESS;
        }
        else
        {
            Timer.Reset();
            Container.State = MAXIMUM;
        }
    }

    [Inject]
    private void Initialize()
    {
        _rechargeable = RechargeManager.Get(Item);
        ResetCount();
    }

    // More may fit in now, or less.
    [EventHandler(ItemBonusEvent.CHANGE)]
    private void OnItemBonusChange(ItemBonusEvent bonus)
    {
        if (bonus.Reference.Equals(Item))
        {
            ResetCount();
        }
    }
}
