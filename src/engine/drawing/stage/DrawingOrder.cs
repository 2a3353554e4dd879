/*
 * Keeps a set of items and a sorted list made from it on demand. Add, Remove and Resort only mark
 * the list as stale. The next Count or Draw sorts again if the version it was sorted for differs
 * from the stage's tree version, so changes of the tree need no call here.
 */
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Items from back to front, put in order only when something about it has changed.</summary>
internal sealed class DrawingOrder
{
    private readonly Dictionary<IStageItem, int> _items = [];
    private readonly List<Entry> _sorted = [];
    /// <summary>
    /// Rises with each item added, so one that is removed and added again comes after its equals.
    /// </summary>
    private int _added;
    private int _treeVersion = -1;

    /// <summary>
    /// Sorts first, which the indexer doesn't: read this before using an index.
    /// </summary>
    public int Count
    {
        get
        {
            SortIfNeeded();
            return _sorted.Count;
        }
    }

    /// <summary>The items from back to front.</summary>
    public IStageItem this[int index] => _sorted[index].Item;

    public void Add(IStageItem item)
    {
        if (_items.TryAdd(item, _added))
        {
            _added++;
            Resort();
        }
    }

    public void Remove(IStageItem item)
    {
        if (_items.Remove(item))
        {
            Resort();
        }
    }

    /// <summary>
    /// Entries hold a copy of the sorting key, so a changed key counts only after this call or a
    /// change of the tree.
    /// </summary>
    public void Resort() => _treeVersion = -1;

    public void Draw(Painter painter, Layer layers)
    {
        SortIfNeeded();
        for (var i = 0; i < _sorted.Count; i++)
        {
            var item = _sorted[i].Item;
            if ((item.Transform.SceneObject.Layer & layers) != 0)
            {
                Draw(item, painter);
            }
        }
    }

    private void SortIfNeeded()
    {
        if (_treeVersion != Stage.Current.TreeVersion)
        {
            _treeVersion = Stage.Current.TreeVersion;
            Sort();
        }
    }

    // Whatever fails once would fail in every frame. It leaves the stage, and all others are still seen.
    private void Draw(IStageItem item, Painter painter)
    {
        var state = painter.State;
        try
        {
            item.Draw(painter);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"{item.Transform.SceneObject.Name} can't be drawn: {error.Message}");
            painter.State = state;
            // This leaves the sorted list as it is, so the loop in progress goes on to the next
            // item.
            Remove(item);
        }
    }

    private void Sort()
    {
        _sorted.Clear();
        foreach (var (item, added) in _items)
        {
            // A scene that is still being built is not seen yet.
            if (item.Transform.SceneObject.Scene is { } scene && LoadedScenes.Current.IsLoaded(scene))
            {
                _sorted.Add(new Entry(item.SortingKey, item.Transform.TreeIndex, added, item));
            }
        }

        _sorted.Sort(static (a, b) => a.CompareTo(b));
    }

    private readonly record struct Entry(SortingKey Key, int TreeIndex, int Added, IStageItem Item)
    {
        /// <summary>
        /// With equal keys, tree index 4 is drawn before 7, thus behind it. List.Sort isn't stable,
        /// so the unique number in Added settles what is still equal.
        /// </summary>
        public int CompareTo(in Entry other) =>
            Key.CompareTo(other.Key) is var byKey and not 0 ? byKey
            : TreeIndex != other.TreeIndex ? TreeIndex.CompareTo(other.TreeIndex)
            : Added.CompareTo(other.Added);
    }
}
