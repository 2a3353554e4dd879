/*
 * Holds the flags of each cell and passes changes on to the navigation graph and the painted
 * layers. LayGround first fills the table from the bare ground; after that, flags are added to and
 * removed from existing cells only. Each such change goes through SetFlags, which tells the graph,
 * and then Paint, which updates the layers. The graph hears nothing until BuildNavigationGraph has
 * read the whole table once.
 */
using Game.Expedition.Navigation;
using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>What is true of each cell. Only cells with an entry belong to the map.</summary>
public sealed partial class Map
{
    private readonly Dictionary<AxialPosition, TileFlags> _flags = [];

    // What stays forbidden when an object goes that had closed the cell as well.
    private readonly Dictionary<AxialPosition, TileFlags> _flagsOfGround = [];
    /// <summary>
    /// While true, changes only reach the table and the layers.
    /// </summary>
    private bool _stopUpdateNavigationGraph = true;

    public NavigationGraph NavigationGraph { get; } = new();

    public bool TryGetTileFlags(AxialPosition cell, out TileFlags flags) => _flags.TryGetValue(cell, out flags);

    public void AddTileFlags(AxialPosition cell, TileFlags flags)
    {
        if (!_lifetime.IsCancellationRequested)
        {
            AddFlags(cell, flags);
        }
    }

    public void RemoveTileFlags(AxialPosition cell, TileFlags flags)
    {
        if (!_lifetime.IsCancellationRequested)
        {
            RemoveFlags(cell, flags);
        }
    }

    public void BuildNavigationGraph()
    {
        _stopUpdateNavigationGraph = false;
        NavigationGraph.Build(_flags);
    }

    /// <summary>What is true of each cell before anything stands on it.</summary>
    public IReadOnlyDictionary<AxialPosition, TileFlags> GetBareFlags()
    {
        // A copy, so that adding the layers' flags leaves Ground as it is.
        var bare = new Dictionary<AxialPosition, TileFlags>(Ground);
        foreach (var layer in Layers)
        {
            foreach (var cell in layer.AxialPositions)
            {
                // A cell that only a layer has starts without flags and so joins the map; one in
                // several layers collects the flags of all.
                bare[cell] = bare.GetValueOrDefault(cell) | layer.Flags;
            }
        }

        return bare;
    }

    private void LayGround()
    {
        foreach (var (cell, flags) in GetBareFlags())
        {
            // Written directly, because AddFlags passes over cells that have no entry yet.
            _flags[cell] = flags;
            if (flags.HasFlag(TileFlags.MovementRestricted))
            {
                _flagsOfGround[cell] = TileFlags.MovementRestricted;
            }
        }
    }

    private TileFlags GetFlagsOfGround(AxialPosition cell) => _flagsOfGround.GetValueOrDefault(cell);

    private void AddFlags(AxialPosition cell, TileFlags flags)
    {
        // An object that reaches past the edge can't enlarge the map: a cell without an entry is
        // ignored.
        if (_flags.TryGetValue(cell, out var old))
        {
            SetFlags(cell, old | flags);
            // Only the added flags are painted, so layers for other flags are left alone.
            Paint(cell, flags, isThere: true);
        }
    }

    private void RemoveFlags(AxialPosition cell, TileFlags flags)
    {
        if (_flags.TryGetValue(cell, out var old))
        {
            // Clears just the given bits: Ground and MovementRestricted without MovementRestricted
            // leaves Ground. The entry stays even if no flag is left, so the cell still belongs to
            // the map.
            SetFlags(cell, old & ~flags);
            Paint(cell, flags, isThere: false);
        }
    }

    private void SetFlags(AxialPosition cell, TileFlags flags)
    {
        _flags[cell] = flags;
        if (!_stopUpdateNavigationGraph)
        {
            NavigationGraph.UpdateTile(cell, flags);
        }
    }

    private void Paint(AxialPosition cell, TileFlags flags, bool isThere)
    {
        for (var i = 0; i < Layers.Count; i++)
        {
            // One shared flag is enough for a layer to be changed, and one call can change several
            // layers.
            if ((Layers[i].Flags & flags) != 0)
            {
                Layers[i].SetTile(cell, isThere);
            }
        }
    }
}
