/*
 * Sorts the open cells of a map into areas and keeps them right while cells open and close. Build
 * loads all flags and adds the open cells one by one; later changes come through UpdateTile.
 * Adding a cell links it to its open neighbours and merges their areas, while removing one cuts
 * its links and lets RefreshNavigationAreas split what has come apart. A cell is in _nodes only
 * while it is open, and links are always stored in both directions.
 */
using System.Diagnostics.CodeAnalysis;
using Core.Common.Scopes;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>
/// Knows which cells can be reached from which: those of the same area. It follows the map cell by cell, so that the
/// answer is always one look-up away.
/// </summary>
public sealed partial class NavigationGraph
{
    /// <summary>
    /// The four sides only, so cells that touch at a corner aren't linked.
    /// </summary>
    public static readonly AxialPosition[] DIRECTIONS = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    private readonly Dictionary<AxialPosition, TileFlags> _tiles = [];
    private readonly Dictionary<AxialPosition, NavigationArea> _nodes = [];
    /// <summary>
    /// A cell gets its list with its first link, so one that never had an open neighbour has no
    /// entry.
    /// </summary>
    private readonly Dictionary<AxialPosition, List<AxialPosition>> _edges = [];
    private readonly List<NavigationArea> _navigationAreas = [];
    private int _navigationAreaCounter;

    /// <summary>In the order of their creation.</summary>
    public IReadOnlyList<NavigationArea> NavigationAreas => _navigationAreas;

    /// <summary>Another number after every change of an area.</summary>
    internal int Version { get; private set; }

    public static bool IsMovementRestricted(TileFlags tileFlags) => (tileFlags & TileFlags.MovementRestricted) != 0;

    public static bool IsMovementRestrictedUpdated(TileFlags previousTileFlags, TileFlags newTileFlags, out bool isMovementRestricted)
    {
        isMovementRestricted = IsMovementRestricted(newTileFlags);
        return isMovementRestricted != IsMovementRestricted(previousTileFlags);
    }

    public bool TryGetNavigationArea(AxialPosition axialPosition, [NotNullWhen(true)] out NavigationArea? navigationArea) =>
        _nodes.TryGetValue(axialPosition, out navigationArea);

    public void Build(IReadOnlyDictionary<AxialPosition, TileFlags> tiles)
    {
        Clear();
        foreach (var (cell, flags) in tiles)
        {
            _tiles.Add(cell, flags);
        }

        // The order doesn't matter for what is linked: neighbours still to come are skipped, and
        // they make the link when their own turn comes.
        foreach (var (cell, flags) in tiles)
        {
            if (!IsMovementRestricted(flags))
            {
                AddAxialPosition(cell);
            }
        }
    }

    /// <summary>Takes over a cell's new flags and answers whether that changed where people can walk.</summary>
    public bool UpdateTile(AxialPosition axialPosition, TileFlags tileFlags)
    {
        if (!TryToUdpateTile(axialPosition, tileFlags, out var isMovementRestricted))
        {
            return false;
        }

        if (isMovementRestricted)
        {
            RemoveAxialPosition(axialPosition);
        }
        else
        {
            AddAxialPosition(axialPosition);
        }

        return true;
    }

    /// <summary>
    /// Stores the flags in any case but leaves the areas alone, so after true the caller must add
    /// or remove the cell, as UpdateTile does. A cell seen for the first time counts as changed:
    /// without flags it equals the default previous value, and only isKnown gets it added.
    /// </summary>
    public bool TryToUdpateTile(AxialPosition axialPosition, TileFlags tileFlags, out bool isMovementRestricted)
    {
        var isKnown = _tiles.TryGetValue(axialPosition, out var previous);
        var isUpdated = IsMovementRestrictedUpdated(previous, tileFlags, out isMovementRestricted);
        _tiles[axialPosition] = tileFlags;
        return !isKnown || isUpdated;
    }

    /// <summary>
    /// Expects a cell that isn't open yet. It starts as an area of one and is then merged with each
    /// neighbour's area. Between areas of 3 and 5 cells it first joins the 3, then those 4 join the
    /// 5, which leaves one area of 9.
    /// </summary>
    public void AddAxialPosition(AxialPosition axialPosition)
    {
        Version++;
        var area = CreateNavigationArea();
        area.AxialPositions.Add(axialPosition);
        _nodes[axialPosition] = area;
        foreach (var direction in DIRECTIONS)
        {
            var neighbour = axialPosition + direction;
            if (_nodes.ContainsKey(neighbour))
            {
                AddTwoDirectlionalEdge(axialPosition, neighbour);
            }
        }
    }

    public void RemoveAxialPosition(AxialPosition axialPosition)
    {
        if (!_nodes.Remove(axialPosition, out var area))
        {
            return;
        }

        Version++;
        area.AxialPositions.Remove(axialPosition);
        if (area.AxialPositions.Count == 0)
        {
            DestroyNavigationArea(area);
        }

        if (_edges.Remove(axialPosition, out var neighbours))
        {
            foreach (var neighbour in neighbours)
            {
                // Must happen before the refresh: the floods follow _edges and would otherwise all
                // meet in the closed cell, so that no split would be noticed.
                _edges[neighbour].Remove(axialPosition);
            }

            // The floods start from this list, so it goes back to the pool only afterwards.
            RefreshNavigationAreas(neighbours);
            neighbours.Clear();
            PoolUtility<List<AxialPosition>>.Push(neighbours);
        }
    }

    public void Clear()
    {
        // Raised, not reset, so that whoever remembers an older number notices the change.
        Version++;
        _tiles.Clear();
        _nodes.Clear();
        _edges.Clear();
        _navigationAreas.Clear();
        _navigationAreaCounter = 0;
    }

    private NavigationArea CreateNavigationArea()
    {
        // Ids start at 1 and aren't used again before Clear.
        var area = NavigationArea.Create(++_navigationAreaCounter);
        _navigationAreas.Add(area);
        return area;
    }

    private void DestroyNavigationArea(NavigationArea navigationArea)
    {
        _navigationAreas.Remove(navigationArea);
        navigationArea.Destroy();
    }

    private void AddTwoDirectlionalEdge(AxialPosition from, AxialPosition to)
    {
        AddOneDirectionalEdge(from, to);
        AddOneDirectionalEdge(to, from);
        // Both areas are looked up anew for each link, because the link before may have moved the
        // cell into another area.
        TryToUnionNavigationAreas(_nodes[from], _nodes[to]);
    }

    private void AddOneDirectionalEdge(AxialPosition from, AxialPosition to)
    {
        if (!_edges.TryGetValue(from, out var neighbours))
        {
            _edges.Add(from, neighbours = PoolUtility<List<AxialPosition>>.Pull());
        }

        neighbours.Add(to);
    }

    private void TryToUnionNavigationAreas(NavigationArea navigationAreaA, NavigationArea navigationAreaB)
    {
        if (ReferenceEquals(navigationAreaA, navigationAreaB))
        {
            return;
        }

        // The smaller area moves, which rewrites fewer entries in _nodes. On a tie the first one
        // stays.
        var (survivor, other) = navigationAreaB.AxialPositions.Count > navigationAreaA.AxialPositions.Count
            ? (navigationAreaB, navigationAreaA)
            : (navigationAreaA, navigationAreaB);
        foreach (var cell in other.AxialPositions)
        {
            survivor.AxialPositions.Add(cell);
            _nodes[cell] = survivor;
        }

        // Comes last, since it empties the list that the loop reads.
        DestroyNavigationArea(other);
    }
}
