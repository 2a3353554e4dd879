/*
 * Lays a coloured tile on each cell of an object while the component is enabled. The cells come
 * from the Entity above it, which must exist, and are counted from zero, since the tiles hang on
 * this object.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>Paints the cells that the object above it covers, for those who place objects.</summary>
public sealed class EntityArea : Component
{
    private const string TileName = "EntityAreaTile";

    private static readonly Color s_defaultColor = Color.Parse("4A90D9B0");
    private static readonly Color s_lockedColor = Color.Parse("D9534FB0");
    private static readonly Color s_unlockedColor = Color.Parse("5CB85CB0");

    /// <summary>Whether the colours say where people can walk.</summary>
    public bool ShowPassability { get; init; } = true;

    protected override void OnEnable()
    {
        foreach (var (cell, isPassable) in SceneObject.GetInParents<Entity>()!.GetPassableAxialPositions(AxialPosition.Zero))
        {
            var tile = new SceneObject(TileName);
            // The half leads to the middle of a cell: (2, 1) becomes (2.5, 1.5).
            Place.Put(tile, SceneObject, Place.Of(new Vector2(cell.X + 0.5f, cell.Y + 0.5f)));
            tile.Add(new SpriteRenderer
            {
                Picture = PictureStore.Get("map/ground/cell"),
                Color = !ShowPassability ? s_defaultColor : isPassable ? s_unlockedColor : s_lockedColor,
                SortingOrder = int.MaxValue,
            });
        }
    }

    protected override void OnDisable()
    {
        // Goes through a copy, as destroying may change the list. Each child goes, whether it is a
        // tile or not.
        foreach (var tile in Transform.Children.ToArray())
        {
            tile.SceneObject.Destroy();
        }
    }
}
