/*
 * Keeps the lists of sorting targets and spreads their comparison over several frames. A new
 * target waits in _updatingTargets until Examine reaches it; then a movable one stays there for
 * further rounds, and an immovable one moves into the R-tree. Findings gather in _sortChanges and
 * _isChanged, which the sorting methods use up. The first target hooks the system into the game
 * loop, and removing the last one unhooks it.
 */
using Engine.Loop;
using Game.Expedition.Utilities.RTree;

namespace Game.Expedition.Sorting;

/// <summary>Who takes part, and whose turn it is to be compared with the others.</summary>
public sealed partial class SortingSystem
{
    private const int MaxEntriesInNode = 6;

    private readonly List<SortingTarget> _targets = [];
    private readonly List<SortingTarget> _movableTargets = [];
    private readonly RTree<SortingTarget> _nonMovableTargets = new(MaxEntriesInNode);

    // Those that can move, and others until their first turn. By then they stand in their place.
    private readonly List<SortingTarget> _updatingTargets = [];
    /// <summary>
    /// The next target to examine. It outlives the frame, so that a round cut short by time goes on
    /// where it stopped.
    /// </summary>
    private int _walkIndex;
    private GameLoop? _loop;

    public void AddTarget(SortingTarget target)
    {
        if (State == SortingState.Disabled)
        {
            return;
        }

        // PrepareSortingTarget skips unchanged targets, so without this an immovable one would
        // leave the waiting list and never get into the tree.
        target.Changed = true;
        _isAddedOrRemoved = true;
        _targets.Add(target);
        _sortedTargets.Add(target);
        _updatingTargets.Add(target);
        if (target.Movable)
        {
            _movableTargets.Add(target);
        }

        if (_loop is null && _autoLaunchSort)
        {
            _loop = GameLoop.Current;
            _loop.LateTicks.Add(this);
        }
    }

    public void RemoveTarget(SortingTarget target)
    {
        if (State == SortingState.Disabled || !_targets.Remove(target))
        {
            return;
        }

        _isAddedOrRemoved = true;
        _sortedTargets.Remove(target);
        _sortChanges.RemoveAll(change => change.Target == target || change.Other == target);
        target.ClearDependencies();
        target.SetSortingOrder(0);

        var turn = _updatingTargets.IndexOf(target);
        if (turn >= 0)
        {
            _updatingTargets.RemoveAt(turn);
            // With the index at 3, removing entry 1 moves the rest down, so it becomes 2;
            // otherwise one target would miss its turn.
            _walkIndex -= turn < _walkIndex ? 1 : 0;
        }

        if (target.Movable)
        {
            _movableTargets.Remove(target);
        }
        else if (turn < 0)
        {
            // An immovable target that no longer waits has had its turn, so it's in the tree; one
            // still waiting isn't there yet.
            _nonMovableTargets.Remove(target.Rect, target);
        }

        if (_targets.Count == 0)
        {
            Clear();
        }
    }

    /// <summary>Forgets everyone and rests until somebody comes.</summary>
    public void Clear()
    {
        _targets.Clear();
        _sortedTargets.Clear();
        _updatingTargets.Clear();
        _movableTargets.Clear();
        _nonMovableTargets.Clear();
        _sortChanges.Clear();
        _isAddedOrRemoved = false;
        _isChanged = false;
        _walkIndex = 0;
        _loop?.LateTicks.Remove(this);
        _loop = null;
    }

    /// <summary>Compares targets with the others for some time, and answers whether the last one has had its turn.</summary>
    private bool Examine(double seconds)
    {
        var end = Clock.Current.RealTime + seconds;
        // Movable targets are moved down over the gaps that immovable ones leave. If three of five
        // are examined and the second is immovable, kept ends at 2, one entry is cut, and the next
        // call starts at index 2 with the former fourth.
        var kept = _walkIndex;
        while (_walkIndex < _updatingTargets.Count && Clock.Current.RealTime < end)
        {
            var target = _updatingTargets[_walkIndex++];
            _isChanged |= PrepareSortingTarget(target);
            if (target.Movable)
            {
                _updatingTargets[kept++] = target;
            }
        }

        _updatingTargets.RemoveRange(kept, _walkIndex - kept);
        var isDone = kept == _updatingTargets.Count;
        _walkIndex = isDone ? 0 : kept;
        return isDone;
    }

    private bool PrepareSortingTarget(SortingTarget target)
    {
        if (!target.Changed)
        {
            return false;
        }

        target.Changed = false;
        target.ClearDependencies();
        target.RefreshRect(force: !target.Movable);
        var isChanged = SortingUtility.ResolveDependencies(target, _movableTargets, _nonMovableTargets, _sortChanges);
        // Inserted only after its own comparison, so it doesn't meet itself in the tree, while
        // those examined later find it there.
        if (!target.Movable)
        {
            _nonMovableTargets.Insert(target.Rect, target);
        }

        return isChanged;
    }
}
