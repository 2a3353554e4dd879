/*
 * Places the streak tiers along a progress bar and lets the bar grow. Spawn must run before
 * Refresh, because it stores the maximum by which all shares are reckoned. Bar and tiers both use
 * ShareOf over the same width, so the bar's end meets a tier just when its count is reached.
 */
using Core.UI.Components;
using Engine.Motion;
using Engine.Ui;
using Game.Look;

namespace Game.OrderBoard.UI;

/// <summary>A bar that grows with the orders of the day, and on it the tiers of the streak, each at its place.</summary>
public sealed class StreakLevelBarBeltListView : ListView
{
    private const float BELT_ANIMATION_TIME = 1;

    private ProgressBar _progressBar = null!;
    private Tween? _growth;
    private int _maxStreakCount;

    public async Flow Spawn(int maxStreakCount, int streakCount, IReadOnlyList<StreakStepCountIconModel> icons)
    {
        _maxStreakCount = maxStreakCount;
        await Spawn<StreakStepCountIconModel, StreakStepCountIconView>(icons);
        var width = SceneObject.Rect.Size.X;
        foreach (var icon in ActiveInstances<StreakStepCountIconView>())
        {
            var place = icon.SceneObject.Rect;
            // Positions count from the middle. On a width of 400 with a maximum of 10, tier 3 lies
            // at (0.3 - 0.5) * 400 = -80, and tier 10 at 200.
            place.AnchoredPosition = place.AnchoredPosition with { X = (ShareOf(icon.Model.NumOfOrders) - 0.5f) * width };
        }

        // A growth still running would overwrite the value that is set next.
        _growth?.Kill();
        _progressBar.Value = ShareOf(streakCount);
    }

    /// <summary>Lets the bar grow to the new count. Tiers that it reaches are done then.</summary>
    public async Flow Refresh(int streakCount, CancellationToken token)
    {
        _growth?.Kill();
        _growth = Tween.Property(
            _progressBar, static bar => bar.Value, static (bar, value) => bar.Value = value, ShareOf(streakCount), BELT_ANIMATION_TIME).LiveWith(this);
        // The tiers wait until the bar has arrived, so none is ticked off ahead of it.
        await _growth.ToFlow(token);
        ActiveInstances<StreakStepCountIconView>()
            .ForEach(icon => icon.UpdateStates(streakCount >= icon.Model.NumOfOrders).SafeForget());
    }

    internal static StreakLevelBarBeltListView Build(Ui place, float width)
    {
        var bar = place.Child("Bar").ProgressBar(width);
        var icons = place.Child("Tiers").Size(width, Sizes.Touch);
        var belt = icons.Add<StreakLevelBarBeltListView>();
        belt.Element = StreakStepCountIconView.Address;
        belt._progressBar = bar.Get<ProgressBar>();
        return belt;
    }

    /// <summary>
    /// The cast keeps the fraction, as 3 / 10 in whole numbers would be 0. A count beyond the
    /// maximum fills the bar and no more.
    /// </summary>
    private float ShareOf(int count) => Math.Clamp((float)count / _maxStreakCount, 0, 1);
}
