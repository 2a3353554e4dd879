namespace Engine.Drawing;

/// <summary>
/// Ground with round coasts. Its pieces lie on the corners between cells and show which of the four cells around a
/// corner belong to it.
/// </summary>
public sealed class GroundTile : Tile
{
    private readonly Picture[] _edges = new Picture[16];

    /// <summary>
    /// Takes the edges from the pictures "name_n" to "name_nsw": north is the upper cell of a corner, then east, south
    /// and west.
    /// </summary>
    public GroundTile(string name)
    {
        for (var sides = 1; sides < 15; sides++)
        {
            var letters = string.Concat("nesw".Where((_, i) => (sides & (1 << i)) != 0));
            _edges[sides] = PictureStore.Get($"{name}_{letters}");
        }
    }

    /// <summary>The edge where only some of the cells belong to the ground.</summary>
    internal Picture GetEdge(bool north, bool east, bool south, bool west) =>
        _edges[(north ? 1 : 0) | (east ? 2 : 0) | (south ? 4 : 0) | (west ? 8 : 0)];
}
