using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Draws all tile maps on its object and below it as one, for ground that seldom changes. Later ones in the tree lie on
/// top. They must lie where the group lies.
/// </summary>
public sealed class TileGroup : StageComponent
{
    /// <inheritdoc/>
    public override Bounds WorldBounds => Squares.WorldBounds ?? base.WorldBounds;

    internal TileSquares Squares { get; } = new();

    /// <inheritdoc/>
    public override void Draw(Painter painter) => Squares.Draw(painter, Transform);
}
