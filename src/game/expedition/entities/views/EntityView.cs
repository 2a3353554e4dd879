using System.Numerics;
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.Views;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>
/// What a kind of map objects looks like; what such an object is stands in its blueprint. All places follow from the
/// size of the footprint: pictures have their pivot at the middle of their foot.
/// </summary>
public sealed partial class EntityView : ConfigAsset, ITemplate
{
    [Needed]
    private readonly EntityConfig _entityConfig = null!;
    private readonly EntityGroup _group;
    private readonly AxialSize _size = new(1, 1);
    private readonly Passable _passable;
    private readonly List<string> _passabilityMap = [];
    private readonly List<string> _tags = [];
    private readonly Dictionary<PivotType, Vector2> _pivots = [];
    private readonly SortingLine? _sortingLine;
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

    /// <summary>By what rules it is used.</summary>
    public EntityConfig EntityConfig => _entityConfig;

    /// <summary>Where people can walk, if each cell has its own say: in rows like an island's, with an x on each such cell.</summary>
    public IReadOnlyList<string> PassabilityMap => _passabilityMap;

    /// <summary>Beside those of the blueprint.</summary>
    public IReadOnlyList<string> Tags => _tags;

    /// <summary>Counted from the middle of the foot; without one, it leads from corner to corner.</summary>
    public SortingLine? SortingLine => _sortingLine;

    internal Footprint Foot => new(_size);

    public SceneObject Build()
    {
        var thing = new SceneObject(AssetName);
        var look = AddLook(thing);
        thing.Add(new Entity
        {
            EntityConfig = _entityConfig,
            Group = _group,
            OwnTags = _tags,
            PassabilityMap = _passable switch
            {
                _ when _passabilityMap.Count > 0 => EntityPassabilityMap.Draw(_size, _passabilityMap),
                Passable.None => EntityPassabilityMap.Clear(_size),
                Passable.Border => EntityPassabilityMap.Border(_size),
                _ => EntityPassabilityMap.Fill(_size),
            },
            Pivots = [.. PlacePivots(thing.Transform, look.Height)],
        });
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

    private IEnumerable<Pivot> PlacePivots(Transform root, float height)
    {
        var foot = Foot.Middle;
        foreach (var (type, place) in _pivots)
        {
            yield return new Pivot(type, root, new Vector3(foot + place, 0));
        }

        yield return new Pivot(PivotType.Top, root, At(height));
        yield return new Pivot(PivotType.Middle, root, At(height / 2));
        yield return new Pivot(PivotType.Timer, root, At(height + 0.2f));
        yield return new Pivot(PivotType.Hint, root, At(height));

        Vector3 At(float above) => new(foot.X, foot.Y + above, 0);
    }
}
