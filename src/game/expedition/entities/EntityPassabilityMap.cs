using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>Which cells of an object's footprint can be walked on.</summary>
public sealed class EntityPassabilityMap
{
    private readonly bool[,] _map;

    private EntityPassabilityMap(AxialSize size, Func<uint, uint, bool> isPassable)
    {
        Size = size;
        _map = new bool[size.X, size.Y];
        for (var x = 0u; x < size.X; x++)
        {
            for (var y = 0u; y < size.Y; y++)
            {
                _map[x, y] = isPassable(x, y);
            }
        }
    }

    public AxialSize Size { get; }

    public bool this[uint x, uint y] => _map[x, y];

    /// <summary>Nobody can walk there.</summary>
    public static EntityPassabilityMap Clear(AxialSize size) => new(size, (_, _) => false);

    public static EntityPassabilityMap Fill(AxialSize size) => new(size, (_, _) => true);

    /// <summary>Those that are marked with an x can be walked on.</summary>
    public static EntityPassabilityMap Draw(AxialSize size, IReadOnlyList<string> rows)
    {
        var marked = MarkedCells.Find(rows).ToHashSet();
        return new(size, (x, y) => marked.Contains(new AxialPosition((int)x, (int)y)));
    }

    /// <summary>Only the outer ring can be walked on.</summary>
    public static EntityPassabilityMap Border(AxialSize size) =>
        new(size, (x, y) => x == 0 || y == 0 || x == size.X - 1 || y == size.Y - 1);
}
