/*
 * Shows a refilling item as a count with its maximum, a fill bar and a countdown. Build makes the
 * parts; on injection FindRechargeable looks up the item's Rechargeable, writes the maximum and
 * resets the count. AmountUpdated then sets the bar and chooses between Progress, with the timer
 * running, and Maximum. A change of the item's bonus writes the maximum anew.
 */
using Core.Common;
using Core.Items;
using Core.Items.Unverified;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

/// <summary>Counts something that refills by itself, and tells when the next piece comes.</summary>
public sealed class RechargeableWidget(WidgetParts parts) : Widget(parts)
{
    private const string Progress = "Progress";
    private const string Maximum = "Maximum";

    /// <summary>
    /// Null until FindRechargeable has run.
    /// </summary>
    private Rechargeable? _rechargeable;
    private BurstAnimator _amount = null!;
    private StateViewContainer _states = null!;
    private ProgressDisplay _slider = null!;
    private Timer _timer = null!;

    [Inject]
    private RechargeManager RechargeManager { get; set; } = null!;

    public static RechargeableWidget Build(Ui place, Func<PlayerItems, ItemReference> item, string icon, Action? onMore = null)
    {
        place.States(Progress, Maximum);
        var parts = WidgetParts.Pill(place, item, icon, onMore);
        var fill = place.Child("Fill").Fill(left: 6 * Sizes.Unit).Image("ui/hud_pill_fill");
        // Moves the fill ahead of the children that Pill has made, so that it lies beneath the
        // number.
        fill.Element.Transform.SetFirst();
        var number = parts.Amount.SceneObject.Rect;
        // Centres the tab under the number, not under the pill: offsets of 50 and -10 would move
        // it (50 - 10) / 2 = 20 to the right.
        var tab = place.Child("Next").Anchor(0.5f, 0).At((number.OffsetMin.X + number.OffsetMax.X) / 2, -5 * Sizes.Unit)
            .Size(108 * Sizes.Unit, 30 * Sizes.Unit).Image("ui/hud_pill").Untouchable().ShownIn(Progress);
        var timer = tab.Child("Timer").Fill(left: 8 * Sizes.Unit, right: 8 * Sizes.Unit, bottom: 4 * Sizes.Unit).Number(Sizes.Count);
        return place.Element.Add(new RechargeableWidget(parts)
        {
            _amount = parts.Amount,
            _states = place.Get<StateViewContainer>(),
            _slider = fill.Element.Add(new ProgressView { FillImage = fill.Get<Image>() }),
            _timer = timer.Add<Timer>(),
        });
    }

    protected override void AmountUpdated(int count)
    {
        // Without a maximum there is nothing to measure the count by; ShowMaximum resets the count
        // once there is one.
        if (_rechargeable is null)
        {
            return;
        }

        // The cast avoids integer division, which would give 0 for every count below the maximum:
        // 30 of 100 fills 0.3. The clamp keeps 120 of 100 at 1.
        _slider.Progress = Math.Clamp((float)count / _rechargeable.Maximum, 0, 1);
        if (count < _rechargeable.Maximum)
        {
            // Passed as a function, so the timer can ask for the time left anew; a time below 0
            // counts as 0.
            _timer.Countdown(() => Math.Max(0, _rechargeable.GetRechargeTime(full: false)), Time.WidgetFormat);
            _states.State = Progress;
        }
        else
        {
            // A count at or above the maximum has nothing to wait for, and the timer's tab shows
            // only in Progress.
            _timer.Reset();
            _states.State = Maximum;
        }
    }

    [Inject]
    private void FindRechargeable()
    {
        _rechargeable = RechargeManager.Get(Item);
        ShowMaximum();
    }

    private void ShowMaximum()
    {
        _amount.Ending = $"/{_rechargeable!.Maximum}";
        ResetCount();
    }

    [EventHandler(ItemBonusEvent.CHANGE)]
    private void OnItemBonusChange(ItemReference reference)
    {
        // The event comes for other items too.
        if (reference.Equals(Item))
        {
            ShowMaximum();
        }
    }
}
