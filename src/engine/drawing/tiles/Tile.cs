using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>What a tile map can lay on a cell. Games derive their own to tie data to it.</summary>
public class Tile
{
    private Bounds? _reach;

    /// <summary>
    /// What it looks like; of several pictures each cell keeps one, picked as if at random. Name one twice to see it twice
    /// as often. Without any, the tile is only there for its data.
    /// </summary>
    public required IReadOnlyList<Picture> Pictures { get; init; }

    /// <summary>Some cells show the picture mirrored, so that fewer look alike.</summary>
    public bool IsMirroredAtRandom { get; init; }

    /// <summary>The rectangle around all its pictures, seen from their place.</summary>
    internal virtual Bounds Reach => _reach ??= AreaOf(Pictures);

    /// <summary>The rectangle around pictures that may be mirrored.</summary>
    protected static Bounds AreaOf(IEnumerable<Picture> pictures) => pictures
        .Select(picture => picture.Rect.Union(picture.Rect.Transform(Matrix3x2.CreateScale(-1, 1))))
        .Aggregate(default(Bounds), (a, b) => a.Union(b));

    internal (Picture Picture, bool IsMirrored) Pick(Cell cell)
    {
        // The same cell must look the same in every session, so chance has no part in it.
        var mixed = (((uint)cell.X * 73856093u) ^ ((uint)cell.Y * 19349663u)) * 2654435761u;
        var isMirrored = IsMirroredAtRandom && (mixed & 0x8000) != 0;
        return (Pictures[(int)((mixed >> 16) % (uint)Pictures.Count)], isMirrored);
    }
}
