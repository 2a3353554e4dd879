namespace Engine.Drawing;

/// <summary>What a tile map can lay on a cell. Games derive their own to tie data to it.</summary>
public class Tile
{
    /// <summary>
    /// What it looks like; of several pictures each cell keeps one, picked as if at random. Name one twice to see it twice
    /// as often. They may reach 320 picture units beyond the cell.
    /// </summary>
    public required IReadOnlyList<Picture> Pictures { get; init; }

    /// <summary>Some cells show the picture mirrored, so that fewer look alike.</summary>
    public bool IsMirroredAtRandom { get; init; }

    internal (Picture Picture, bool IsMirrored) Pick(Cell cell)
    {
        // The same cell must look the same in every session, so chance has no part in it.
        var mixed = (((uint)cell.X * 73856093u) ^ ((uint)cell.Y * 19349663u)) * 2654435761u;
        var isMirrored = IsMirroredAtRandom && (mixed & 0x8000) != 0;
        return (Pictures[(int)((mixed >> 16) % (uint)Pictures.Count)], isMirrored);
    }
}
