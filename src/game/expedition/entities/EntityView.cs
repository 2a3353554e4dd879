using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Location;

namespace Game.Expedition.Entities;

/// <summary>What a kind of map objects looks like. What such an object is stands in its blueprint.</summary>
public sealed class EntityView : ConfigAsset, ITemplate
{
    private readonly EntityConfig _entityConfig = null!;
    private readonly Picture? _picture;
    private readonly AxialSize _size = new(1, 1);

    public SceneObject Build()
    {
        var thing = new SceneObject(AssetName);
        thing.Add(new Entity { EntityConfig = _entityConfig, PassabilityMap = EntityPassabilityMap.Clear(_size) });
        thing.Add<DummyBehaviour>();
        thing.Add<SpriteRenderer>().Picture = _picture;
        return thing;
    }
}
