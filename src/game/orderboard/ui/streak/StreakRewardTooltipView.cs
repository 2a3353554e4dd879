/*
 * Shows the rewards of a streak tier in a small paper with an arrow, and hides it again.
 * Initialize fills the list beforehand, so ShowTooltip only has to switch the state. The manager,
 * where there is one, closes the tooltip that was open before. Hiding comes from that manager,
 * from the delay or from the object being disabled.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Ui;
using Game.Look;
using Game.OrderBoard.Controller;
using Game.Quests.UI;

namespace Game.OrderBoard.UI;

/// <summary>What a tier of the streak gives. It goes by itself after a while.</summary>
public sealed class StreakRewardTooltipView : Component
{
    public const string SHOW_TOOLTIP = "Show";
    public const string HIDE_TOOLTIP = "Hide";

    private const float TimeToAutoHide = 3;

    private StateViewContainer _tooltipStateViewContainer = null!;
    private ListView _rewardsListView = null!;

    [Inject(Optional = true)]
    private StreakTooltipManager? StreakTooltipManager { get; set; }

    public Flow Initialize(IReadOnlyList<ConsumablePack> rewards) => _rewardsListView.Spawn<ConsumablePack, ListItemPackView>(rewards);

    public void ShowTooltip()
    {
        // Registering must come before the state is set. When the same tooltip is tapped twice,
        // the manager hides this very one, and the next line brings it back.
        StreakTooltipManager?.RegisterNewTooltip(this);
        _tooltipStateViewContainer.State = SHOW_TOOLTIP;
        AutoHideTooltip().SafeForget();
    }

    public void HideTooltip() => _tooltipStateViewContainer.State = HIDE_TOOLTIP;

    /// <summary>Draws it below the middle of an element.</summary>
    internal static StreakRewardTooltipView Build(Ui place)
    {
        place.States(SHOW_TOOLTIP, HIDE_TOOLTIP).Untouchable();
        var view = place.Add<StreakRewardTooltipView>();
        view._tooltipStateViewContainer = place.Get<StateViewContainer>();
        // The paper hangs from its top edge and fits its content, so more rewards do not push it
        // up over the icon.
        var paper = place.Child("Paper").Pivot(0.5f, 1).Image("ui/tooltip")
            .Horizontal(Sizes.Gap, new(Sizes.Padding, Sizes.SmallGap, Sizes.Padding, Sizes.Gap)).Fit().ShownIn(SHOW_TOOLTIP).Hidden();
        paper.Child("Arrow").Floating().Anchor(0.5f, 1).Pivot(0.5f, 0).At(0, 21 * Sizes.Unit).Size(40 * Sizes.Unit, 28 * Sizes.Unit)
            .Image("ui/tooltip_arrow_top").Turn(180);
        view._rewardsListView = paper.Add<ListView>();
        view._rewardsListView.Element = RewardPack.Address;
        return view;
    }

    /// <summary>
    /// Without this, a tooltip left open would still be there when its object is enabled again.
    /// </summary>
    protected override void OnDisable() => HideTooltip();

    private async Flow AutoHideTooltip()
    {
        await Flow.Delay(TimeToAutoHide);
        // The icon may be gone after three seconds, together with its window.
        if (this.IsAlive())
        {
            HideTooltip();
        }
    }
}
