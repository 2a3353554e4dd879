using Game.Location.Extensions;

namespace Game.Expedition.Sorting;

/// <summary>
/// Keeps everything on the map in the right order from back to front, whoever walks past. It compares only what has
/// moved, and only for a short time in each frame.
/// </summary>
public sealed partial class SortingSystem : ScriptableSingleton<SortingSystem>, ILateTick
{
    /// <summary>Milliseconds of a frame that <see cref="ForceSortAsync"/> takes.</summary>
    public const int SortingChunkDuration = 500;

    private const double SecondsInFrame = 0.003;
    private const int MostChangesToMend = 40;

    private readonly bool _autoLaunchSort = true;
    private readonly List<SortChange> _sortChanges = [];
    private readonly List<SortingTarget> _sortedTargets = [];
    private bool _isAddedOrRemoved;
    private bool _isChanged;

    public enum SortingState
    {
        Normal,

        /// <summary>Targets come and go, but keep their order: the place is being built.</summary>
        Paused,

        /// <summary>Who comes or goes isn't noticed: the place is being torn down.</summary>
        Disabled,
    }

    public SortingState State { get; set; }

    /// <summary>Whether the order can be mended where it has become wrong.</summary>
    public bool CanSortOnlyChanges => !_isAddedOrRemoved && _sortChanges.Count <= MostChangesToMend;

    /// <summary>Sorts everything now.</summary>
    public void ForceSort()
    {
        _walkIndex = 0;
        Examine(double.PositiveInfinity);
        SortAll();
    }

    /// <summary>Sorts everything, and lets the game draw a frame now and then.</summary>
    public async Flow ForceSortAsync(CancellationToken token = default)
    {
        _walkIndex = 0;
        while (!Examine(SortingChunkDuration / 1000.0))
        {
            await Flow.NextFrame(token);
        }

        SortAll();
    }

    public void SortAll()
    {
        _sortChanges.Clear();
        _isAddedOrRemoved = false;
        _isChanged = false;
        SortingUtility.SortAll(_targets, _sortedTargets);
    }

    public void SortOnlyChanges()
    {
        _isChanged = false;
        SortingUtility.SortOnlyChanges(_sortChanges, _sortedTargets);
    }

    void ILateTick.LateTick()
    {
        if (State != SortingState.Normal)
        {
            return;
        }

        Examine(SecondsInFrame);
        if (!_isChanged && !_isAddedOrRemoved)
        {
            return;
        }

        if (CanSortOnlyChanges)
        {
            SortOnlyChanges();
        }
        else
        {
            SortAll();
        }
    }
}
