/*
 * Records for each target its known neighbours behind and before it, in the order of their
 * discovery. A relation is meant to stand on both sides, as background of the one and foreground
 * of the other, and ClearDependencies relies on that to remove a target from its neighbours.
 */
namespace Game.Expedition.Sorting;

/// <summary>Who must be drawn before it, and who after it.</summary>
public sealed partial class SortingTarget
{
    private readonly OrderedSet _background = new();
    private readonly OrderedSet _foreground = new();

    /// <summary>Those that lie behind it, in the order in which that was found out.</summary>
    internal List<SortingTarget> BackgroundDependencies => _background.Items;

    /// <summary>The same for those that lie before it.</summary>
    internal List<SortingTarget> ForegroundDependencies => _foreground.Items;

    /// <summary>
    /// Changes this side only, so the caller has to add the foreground entry to the other target.
    /// False means that the relation was known already.
    /// </summary>
    public bool AddBackgroundDependency(SortingTarget target) => _background.Add(target);

    public bool AddForegroundDependency(SortingTarget target) => _foreground.Add(target);

    public void RemoveBackgroundDependency(SortingTarget target) => _background.Remove(target);

    public void RemoveForegroundDependency(SortingTarget target) => _foreground.Remove(target);

    public bool HasBackgroundDependency(SortingTarget target) => _background.Contains(target);

    /// <summary>Forgets all relations, on both sides.</summary>
    public void ClearDependencies()
    {
        // The loops change only the neighbours' sets, since a list mustn't change while it's
        // enumerated; its own are emptied afterwards.
        foreach (var behind in _background.Items)
        {
            behind.RemoveForegroundDependency(this);
        }

        foreach (var before in _foreground.Items)
        {
            before.RemoveBackgroundDependency(this);
        }

        _background.Clear();
        _foreground.Clear();
    }

    /// <summary>
    /// The hash set answers quickly whether a target is known, and the list keeps the order, so
    /// both must change together.
    /// </summary>
    private sealed class OrderedSet
    {
        private readonly HashSet<SortingTarget> _known = [];

        public List<SortingTarget> Items { get; } = [];

        public bool Contains(SortingTarget target) => _known.Contains(target);

        public bool Add(SortingTarget target)
        {
            // A duplicate keeps its first place in the list.
            if (!_known.Add(target))
            {
                return false;
            }

            Items.Add(target);
            return true;
        }

        public void Remove(SortingTarget target)
        {
            if (_known.Remove(target))
            {
                Items.Remove(target);
            }
        }

        public void Clear()
        {
            _known.Clear();
            Items.Clear();
        }
    }
}
