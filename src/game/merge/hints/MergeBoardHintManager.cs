using Game.Kovra;
using Game.Merge.Analytics;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.UI;

namespace Game.Merge.MergeHints;

/// <summary>Suggests something when the player has done nothing for a while. Tutorials say what, or keep it quiet.</summary>
public sealed partial class MergeBoardHintManager
{
    private int _hintBlockers;
    private float _hintCooldown;
    private MergeHintData? _tutorialHintData;
    private MergeHintData? _lastHintData;
    private MergeHintType _activeHintType;

    // The player has tried something else than the tutorial's hint, which every press takes away.
    private bool _isMissed;

    public bool HasActiveHint => _activeHintType != MergeHintType.Nope;

    /// <summary>The tutorial's, unless its item has left the board for the closet.</summary>
    private MergeHintData NextHint => _tutorialHintData is { ItemA: { } item } hint && View.Grid.GetCell(item)?.Item == item
        ? hint
        : Search.FindHint();

    [Inject]
    private MergeHintSearch Search { get; set; } = null!;

    [Inject]
    private MergeHintConfig Config { get; set; } = null!;

    [Inject]
    private MergeBoardTracker Tracker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>One frame without a hint.</summary>
    public void Tick()
    {
        if (_hintBlockers > 0)
        {
            return;
        }

        _hintCooldown -= Clock.Current.Delta;
        if (_isMissed || _hintCooldown <= 0)
        {
            TryActivateHint();
        }
    }

    /// <summary>Takes the hint away. The next one comes after the whole delay.</summary>
    public void ResetHint()
    {
        Hide(_activeHintType);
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
        _isMissed = false;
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

    [EventHandler(UITutorialEvent.REFUSED)]
    private void OnRefused() => _isMissed = _tutorialHintData is not null;

    private void TryActivateHint()
    {
        _isMissed = false;
        var hint = NextHint;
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
}
