using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;
using Game.Expedition.Sorting;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>
/// What a kind of map objects looks like; what such an object is stands in its blueprint. All places follow from the
/// size of the footprint: pictures have their pivot at the middle of their foot.
/// </summary>
public sealed partial class EntityView : ConfigAsset, ITemplate
{
    // A finger may miss the rim of a picture by this much and still mean what lies behind.
    private const float Touchable = 0.8f;

    private readonly EntityConfig _entityConfig = null!;
    private readonly AxialSize _size = new(1, 1);
    private readonly Passable _passable;
    private readonly EntityGroup _group;
    private readonly Picture? _picture;
    private readonly bool _isMirrored;
    private readonly InteractionSoundType? _material;
    private readonly Prototype<EntityBehaviour>? _behaviour;
    private readonly List<Prototype<Component>> _components = [];

    /// <summary>Which cells of the footprint people can walk on.</summary>
    private enum Passable
    {
        None,
        Border,
        All,
    }

    private Footprint Foot => new(_size);

    public SceneObject Build()
    {
        var thing = new SceneObject(AssetName);
        thing.Add<SortingGroup>();
        var look = AddLook(thing);
        thing.Add(new Entity
        {
            EntityConfig = _entityConfig,
            Group = _group,
            PassabilityMap = _passable switch
            {
                Passable.None => EntityPassabilityMap.Clear(_size),
                Passable.Border => EntityPassabilityMap.Border(_size),
                _ => EntityPassabilityMap.Fill(_size),
            },
            Pivots = [.. PlacePivots(thing.Transform, look.Height)],
        });
        AddTouchShape(thing, look);
        AddSortingLine(thing);
        if (_behaviour?.Make() is { } behaviour)
        {
            thing.Add(behaviour);
        }

        foreach (var prototype in _components)
        {
            if (prototype.Make() is { } component)
            {
                thing.Add(component);
            }
        }

        AddReactions(thing);
        return thing;
    }

    private EntityLook AddLook(SceneObject thing)
    {
        var body = new SceneObject("Body");
        body.Transform.SetParent(thing.Transform, keepWorldPlace: false);
        body.Transform.LocalPosition = new Vector3(Foot.Middle, 0);
        if (_picture is not null)
        {
            body.Add(new SpriteRenderer { Picture = _picture, FlipX = _isMirrored });
        }

        return thing.Add(new EntityLook
        {
            Body = body.Transform,
            Width = Foot.Right.X - Foot.Left.X,
            Height = (_picture?.Rect.Max.Y ?? 0) / SpriteRenderer.UnitsInWorld,
        });
    }

    private IEnumerable<Pivot> PlacePivots(Transform root, float height)
    {
        var foot = Foot.Middle;
        yield return new Pivot(PivotType.Top, root, At(height));
        yield return new Pivot(PivotType.Middle, root, At(height / 2));
        yield return new Pivot(PivotType.Timer, root, At(height + 0.2f));
        yield return new Pivot(PivotType.Hint, root, At(height / 2));

        Vector3 At(float above) => new(foot.X, foot.Y + above, 0);
    }

    /// <summary>Between the left and the right corner of the foot.</summary>
    private void AddSortingLine(SceneObject thing)
    {
        var canMove = _group is EntityGroup.Characters or EntityGroup.Animals;
        if (_picture is not null || canMove)
        {
            thing.Add(new SortingTarget { Movable = canMove, OffsetA = Foot.Left, OffsetB = Foot.Right, LocalBounds = GetBounds() });
        }
    }

    // An object may still be growing when it is first sorted, so its size now says nothing.
    private Bounds? GetBounds()
    {
        if (_picture is null)
        {
            return null;
        }

        var mirror = Matrix3x2.CreateScale(_isMirrored ? -1 : 1, 1);
        var picture = _picture.Rect.Transform(mirror * Matrix3x2.CreateScale(1 / SpriteRenderer.UnitsInWorld) * Matrix3x2.CreateTranslation(Foot.Middle));
        return picture.Union(new Bounds(new Vector2(Foot.Left.X, 0), new Vector2(Foot.Right.X, 0)));
    }

    /// <summary>From the front corner of the foot up to the top of the picture.</summary>
    private void AddTouchShape(SceneObject thing, EntityLook look)
    {
        if (_picture is null)
        {
            return;
        }

        var (foot, rect) = (Foot, _picture.Rect);
        var top = foot.Middle.Y + Math.Max(look.Height * Touchable, foot.Middle.Y * Touchable);
        var (left, right) = (rect.Min.X, rect.Max.X);
        if (_isMirrored)
        {
            (left, right) = (-right, -left);
        }

        thing.Add(new PolygonShape
        {
            Points =
            [
                Vector2.Zero,
                Vector2.Lerp(foot.Middle, foot.Right, Touchable),
                new Vector2(foot.Middle.X + (right * Touchable / SpriteRenderer.UnitsInWorld), top),
                new Vector2(foot.Middle.X + (left * Touchable / SpriteRenderer.UnitsInWorld), top),
                Vector2.Lerp(foot.Middle, foot.Left, Touchable),
            ],
        });
    }
}
