/*
 * Puts hints on the merge screen and takes them away. Show chooses by the hint's type: two items
 * lean together or bounce, a home event is dispatched, or a tap hint is turned on. Run records
 * each started animation in _activeAnimations, so that Hide can reset them later. Tap and home
 * hints leave nothing in that list, which is why Hide also needs the type.
 */
using System.Numerics;
using Game.Merge.Animations;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge.MergeHints;

/// <summary>How each kind of hint is seen.</summary>
public sealed partial class MergeBoardHintManager
{
    private readonly List<BaseMergeItemAnim> _activeAnimations = [];

    [Inject]
    private MergeScreenMediator ScreenMediator { get; set; } = null!;

    /// <summary>
    /// The mediator must have a view whenever a view-based hint is shown or hidden; the null is
    /// only silenced here, and using it would throw.
    /// </summary>
    private MergeScreen View => ScreenMediator.View!;

    private void Hide(MergeHintType type)
    {
        switch (type)
        {
            case MergeHintType.StoreTap or MergeHintType.LootboxTap:
                View.ClearTapHint();
                break;
            case MergeHintType.HomeButton:
                Dispatcher.Dispatch(new MergeEvent(MergeEvent.INTERRUPT_HOME_HINT));
                break;
        }

        _activeAnimations.ForEach(animation => animation.Reset());
        _activeAnimations.Clear();
    }

    /// <summary>False when an item has no fitting animation.</summary>
    private bool Show(MergeHintData hint)
    {
        ResetHint();
        switch (hint.Type)
        {
            case MergeHintType.MergeItems:
                return LeanTogether(View.Grid.GetCell(hint.ItemA!)!, View.Grid.GetCell(hint.ItemB!)!);
            case MergeHintType.Inventory:
                // The single | makes both calls run; with || the second item would stay still once
                // the first bounced. One bouncing item is enough for true.
                return Animate<MergeItemBounceAnimation>(View.Grid.GetCell(hint.ItemA!), MergeItemAnimationState.Bounce)
                    | Animate<MergeItemBounceAnimation>(View.Grid.GetCell(hint.ItemB!), MergeItemAnimationState.Bounce);
            case MergeHintType.HomeButton:
                Dispatcher.Dispatch(new MergeEvent(MergeEvent.HOME_HINT));
                return true;
            default:
                View.ActivateTapHint(hint.ItemA!.Position);
                return true;
        }
    }

    private bool LeanTogether(MergeBoardCell a, MergeBoardCell b)
    {
        // Both animations are fetched before either starts, so when one is missing, no item leans
        // alone.
        if (a.GetAnimation<MergeItemMoveAnimation>(MergeItemAnimationState.Move) is not { } first
            || b.GetAnimation<MergeItemMoveAnimation>(MergeItemAnimationState.Move) is not { } second)
        {
            return false;
        }

        // Only the direction counts, not the gap: from a at (0,0,0) to b at (3,0,0) it is (1,0,0),
        // and b gets (-1,0,0).
        var direction = Vector3.Normalize(b.Transform.Position - a.Transform.Position);
        first.SetVectorMove(direction);
        second.SetVectorMove(-direction);
        Run(first);
        Run(second);
        return true;
    }

    private bool Animate<T>(MergeBoardCell? cell, MergeItemAnimationState state)
        where T : BaseMergeItemAnim
    {
        // A missing cell counts the same as a missing animation.
        if (cell?.GetAnimation<T>(state) is not { } animation)
        {
            return false;
        }

        Run(animation);
        return true;
    }

    private void Run(BaseMergeItemAnim animation)
    {
        animation.RunAnim();
        _activeAnimations.Add(animation);
    }
}
