using Game.OrderBoard.UI;

namespace Game.OrderBoard.Controller;

/// <summary>Sees to it that no more than one tier of the streak shows its rewards.</summary>
public sealed class StreakTooltipManager
{
    private StreakRewardTooltipView? _open;

    public void RegisterNewTooltip(StreakRewardTooltipView tooltip)
    {
        _open.OrNull()?.HideTooltip();
        _open = tooltip;
    }
}
