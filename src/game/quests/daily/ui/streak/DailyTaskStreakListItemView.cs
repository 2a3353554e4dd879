/*
 * Shows the first reward of a day, and in a tooltip all of them. The owner of the list decides
 * what the day looks like: it calls SetState, with or without an effect, or GiveWay when a
 * separate box takes over the place. Both write to the same state container, so a later SetState
 * brings back a point that gave way.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Core.UI.Tooltips;
using Engine.Motion;
using Game.DailyTasks.Config;
using static Game.DailyTasks.UI.DailyTaskStreakListItemState;

namespace Game.DailyTasks.UI;

/// <summary>A day on the belt of the streak. A tap tells what it brings.</summary>
public sealed partial class DailyTaskStreakListItemView : ListViewComponent<DailyTaskStreakRewardConfig>
{
    private const string TodayTrigger = "Today";
    private const string PassedTrigger = "Passed";
    private const string GivesWay = "GivesWay";
    private const string FinalGivesWay = "FinalGivesWay";

    // More rewards stand in a second line.
    private const int FirstLine = 2;

    private StateViewContainer _stateViewContainer = null!;
    private Animator _animator = null!;
    private ItemView _reward = null!;

    [Inject]
    private TooltipController TooltipController { get; set; } = null!;

    public override Flow Initialize()
    {
        // A day needs at least one reward, or this fails.
        _reward.Item = Model.Rewards[0].Reference;
        return Flow.Completed;
    }

    public void SetState(DailyTaskStreakListItemState state, bool withAnimation = false)
    {
        _stateViewContainer.State = state.ToString();
        // The state is set first, so the effect plays on the new picture. Ordinary and final days
        // share a trigger.
        if (withAnimation && state is Passed or FinalPassed)
        {
            _animator.SetTrigger(PassedTrigger);
        }
        else if (withAnimation && state is Today or FinalToday)
        {
            _animator.SetTrigger(TodayTrigger);
        }
    }

    /// <summary>Leaves its place to the box out of which its rewards come.</summary>
    public void GiveWay(bool isLast) => _stateViewContainer.State = isLast ? FinalGivesWay : GivesWay;

    private void ShowTooltip()
    {
        var tooltip = new TooltipModel(Transform, TooltipPosition.Above).AddContentPack(Model.Rewards.Take(FirstLine));
        // Three rewards give lines of two and one; two rewards give a single line.
        if (Model.Rewards.Count > FirstLine)
        {
            tooltip.AddContentPack(Model.Rewards.Skip(FirstLine));
        }

        TooltipController.Show(tooltip);
    }
}
