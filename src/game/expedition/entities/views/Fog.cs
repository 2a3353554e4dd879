using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Entities.Views;

/// <summary>Puffs over every cell of an object. While they are there, nothing can be seen of what stands in them.</summary>
public sealed class Fog : Component
{
    private const float HazeHeight = 0.45f;

    private static readonly string[] s_puffs = ["map/fog/puff_1", "map/fog/puff_2", "map/fog/puff_3"];

    private readonly List<IEntity> _hidden = [];

    /// <summary>Hides what stands on no other cells than those of the fog, and lets people rest there.</summary>
    public void Cover(IMap map)
    {
        var fog = SceneObject.Get<Entity>()!;
        foreach (var entity in map.GetEntities(fog.AxialPosition, fog.AxialSize))
        {
            Cover(map, entity);
        }
    }

    /// <summary>The same for one thing, wherever it stands.</summary>
    public void Cover(IMap map, IEntity entity)
    {
        var fog = SceneObject.Get<Entity>()!;
        if (!ReferenceEquals(entity, fog) && map.GetAxialPositions(entity).All(cell => map.GetEntities(cell).Contains(fog)))
        {
            _hidden.Add(entity);
            entity.SceneObject.Get<EntityLook>()?.Hide();
            (entity.Behaviour as Character)?.IsUnderFog = true;
        }
    }

    public void Uncover()
    {
        foreach (var entity in _hidden.Where(entity => !entity.IsDestroyed).ToList())
        {
            entity.SceneObject.Get<EntityLook>()?.Appear();
            (entity.Behaviour as Character)?.IsUnderFog = entity.IsInFog();
        }

        _hidden.Clear();
    }

    protected override void OnDestroy() => Uncover();

    internal static void Spread(SceneObject thing, Transform body, AxialSize size)
    {
        thing.Add<Fog>();
        var middle = new Footprint(size).Middle;
        for (var x = 0; x < size.X; x++)
        {
            for (var y = 0; y < size.Y; y++)
            {
                // The same fog must look the same every time, so chance has no part in it.
                var mixed = (int)((((uint)x * 73856093u) ^ ((uint)y * 19349663u) ^ (size.X * 83492791u)) * 2654435761u >> 8);
                var offCentre = new Vector2((mixed % 51) - 25, (mixed / 51 % 51) - 25) / SpriteRenderer.UnitsInWorld;
                var cell = Place.Of(new Vector2(x + 0.5f, y + 0.5f)) - middle;
                var puff = Add(body, s_puffs[mixed % 3], cell + offCentre, size: 0.95f + (mixed / 7 % 5 * 0.05f));
                puff.FlipX = mixed / 3 % 2 == 0;
                puff.SortingOrder = -(x + y);
                if (x > 0 && y > 0 && x < size.X - 1 && y < size.Y - 1)
                {
                    Add(body, "map/fog/haze", cell + new Vector2(0, HazeHeight), size: 1).SortingOrder = 1;
                }
            }
        }
    }

    private static SpriteRenderer Add(Transform body, string picture, Vector2 place, float size)
    {
        var puff = new SceneObject("Puff");
        Place.Put(puff, body.SceneObject, place);
        puff.Transform.LocalScale = new Vector3(size, size, 1);
        return puff.Add(new SpriteRenderer { Picture = PictureStore.Get(picture) });
    }
}
