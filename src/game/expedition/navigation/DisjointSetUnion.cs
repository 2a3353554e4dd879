/*
 * Keeps values in separate sets with two dictionaries: each member points towards its root, and
 * each root owns a pooled list of all its members. Add starts a set of one, Union merges two, and
 * FindParent leads both Union and GetChilds to the root. Clear empties everything and returns the
 * lists to the pool.
 */
using Core.Common.Scopes;

namespace Game.Expedition.Navigation;

/// <summary>Sets that grow together. Each is known by one of its members, its root.</summary>
public sealed class DisjointSetUnion<T>
    where T : struct
{
    private readonly Dictionary<T, T> _parents = [];
    private readonly Dictionary<T, List<T>> _childs = [];

    /// <summary>
    /// For new values only: a second Add would overwrite the value's parent and its list.
    /// </summary>
    public void Add(T value)
    {
        var childs = PoolUtility<List<T>>.Pull();
        childs.Add(value);
        _parents[value] = value;
        _childs[value] = childs;
    }

    public bool IsExist(T value) => _parents.ContainsKey(value);

    public T FindParent(T value)
    {
        if (!_parents.TryGetValue(value, out var parent))
        {
            // An unknown value gives default instead of an exception; IsExist tells whether a
            // value is in.
            return default;
        }

        var root = parent;
        while (_parents[root] is var next && !next.Equals(root))
        {
            root = next;
        }

        // The next look-up is a single step.
        while (!value.Equals(root))
        {
            (_parents[value], value) = (root, _parents[value]);
        }

        return root;
    }

    /// <summary>All members of a value's set.</summary>
    public List<T> GetChilds(T value) => _childs[FindParent(value)];

    public void Union(T valueA, T valueB)
    {
        var (root, other) = (FindParent(valueA), FindParent(valueB));
        if (root.Equals(other))
        {
            return;
        }

        // The shorter list is the one copied: with 2 and 5 members, 2 move. On a tie valueA's root
        // stays.
        if (_childs[other].Count > _childs[root].Count)
        {
            (root, other) = (other, root);
        }

        _childs.Remove(other, out var childs);
        _childs[root].AddRange(childs!);
        _parents[other] = root;
        GiveBack(childs!);
    }

    public void Clear()
    {
        foreach (var childs in _childs.Values)
        {
            GiveBack(childs);
        }

        _parents.Clear();
        _childs.Clear();
    }

    private static void GiveBack(List<T> childs)
    {
        childs.Clear();
        PoolUtility<List<T>>.Push(childs);
    }
}
