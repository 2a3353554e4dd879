using System.Numerics;
using Game.Kovra;
using Game.Merge.Analytics;
using Game.Merge.Animations;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.UI;
using Game.UI;

namespace Game.Merge.MergeHints;

/// <summary>Suggests something when the player has done nothing for a while. Tutorials say what, or keep it quiet.</summary>
public sealed class MergeBoardHintManager
{
    private readonly List<BaseMergeItemAnim> _activeAnimations = [];
    private int _hintBlockers;
    private float _hintCooldown;
    private MergeHintData? _tutorialHintData;
    private MergeHintData? _lastHintData;
    private MergeHintType _activeHintType;

    public bool HasActiveHint => _activeHintType != MergeHintType.Nope;

    [Inject]
    private MergeHintSearch Search { get; set; } = null!;

    [Inject]
    private MergeHintConfig Config { get; set; } = null!;

    [Inject]
    private MergeScreenMediator ScreenMediator { get; set; } = null!;

    [Inject]
    private MergeBoardTracker Tracker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    private MergeScreen View => ScreenMediator.View!;

    /// <summary>One frame without a hint.</summary>
    public void Tick()
    {
        if (_hintBlockers > 0)
        {
            return;
        }

        _hintCooldown -= Clock.Current.Delta;
        if (_hintCooldown <= 0)
        {
            TryActivateHint();
        }
    }

    /// <summary>Takes the hint away. The next one comes after the whole delay.</summary>
    public void ResetHint()
    {
        switch (_activeHintType)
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
        _activeHintType = MergeHintType.Nope;
        _hintCooldown = Config.DelayInSec;
    }

    /// <summary>Keeps hints away until <see cref="RemoveHintLock"/> has been called as often.</summary>
    public void AddHintLock()
    {
        _hintBlockers++;
        ResetHint();
    }

    public void RemoveHintLock()
    {
        if (_hintBlockers == 0)
        {
            throw new InvalidOperationException("Hint already have activated");
        }

        _hintBlockers--;
        if (_hintBlockers == 0)
        {
            _hintCooldown = Config.DelayInSec;
        }
    }

    /// <summary>Shows this hint now, and again after every pause, until a tutorial gives none.</summary>
    public void SetTutorialHint(MergeHintData? hint)
    {
        _tutorialHintData = hint;
        if (hint is not null)
        {
            _hintCooldown = 0;
            TryActivateHint();
        }
    }

    /// <summary>Reports that the player has done something, if it is what the last hint said.</summary>
    public void TrackUserActionForAnalytics(
        MergeHintType type, MergeItemRecord? itemA = null, MergeItemRecord? itemB = null)
    {
        var hint = _lastHintData;
        _lastHintData = null;
        if (hint?.Type == type
            && ((hint.ItemA == itemA && (hint.ItemB == itemB || itemB is null)) || (hint.ItemA == itemB && hint.ItemB == itemA)))
        {
            Tracker.HintUsedEvent(type);
        }
    }

    private void TryActivateHint()
    {
        var hint = _tutorialHintData ?? Search.FindHint();
        Dispatcher.Dispatch(new MergeHintEvent(MergeHintEvent.HINT_PREPARED, hint));
        if (_hintBlockers > 0)
        {
            return;
        }

        if (!Show(hint))
        {
            _hintCooldown = Config.DelayInSec;
            return;
        }

        _activeHintType = hint.Type;
        _lastHintData = hint;
        Tracker.HintDisplayedEvent(hint.Type);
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
        if (a.GetAnimation<MergeItemMoveAnimation>(MergeItemAnimationState.Move) is not { } first
            || b.GetAnimation<MergeItemMoveAnimation>(MergeItemAnimationState.Move) is not { } second)
        {
            return false;
        }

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
