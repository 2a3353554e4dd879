/*
 * Turns an EntityRecord into a living map object: the asset is loaded and built, then
 * PutOnMapAsync parents it, fills it from the record, registers it, injects it and initializes its
 * behaviour. Starting it is left to the caller. If any step after the build throws, the object is
 * taken off the map and destroyed, and the exception goes on to the caller.
 */
using Core.Common;
using Engine.Assets;
using Game.Expedition.Maps;

namespace Game.Expedition.Entities;

/// <summary>Makes objects of a map from what is written about them.</summary>
public static class EntityCreation
{
    /// <summary>Puts an object onto the map, ready to start. One that fails leaves nothing behind.</summary>
    public static async Flow<Entity> CreateEntityAsync(this IMap map, EntityRecord record, CancellationToken token = default)
    {
        var template = await AssetStore.Current.Load<ITemplate>(record.Asset)
            ?? throw new InvalidOperationException("it has no view");
        var thing = template.Build();
        try
        {
            // Awaited here rather than returned directly, so that a failure during initialization
            // still reaches the catch below.
            return await PutOnMapAsync(thing, map, record, token);
        }
        catch
        {
            // Another object may have had the number first; that one stays.
            if (map.GetEntity(record.InstanceId) is { } entity && entity.SceneObject == thing)
            {
                map.RemoveEntity(entity);
            }

            thing.Destroy();
            throw;
        }
    }

    private static async Flow<Entity> PutOnMapAsync(SceneObject thing, IMap map, EntityRecord record, CancellationToken token)
    {
        thing.SetActive(false);
        var entity = thing.Get<Entity>() ?? throw new InvalidOperationException("it is no map object");
        // Parented before Deserialize sets the world position, because joining the group without
        // keeping the world place could shift it afterwards.
        thing.Transform.SetParent(GroupOf(entity, map), keepWorldPlace: false);
        entity.Deserialize(record, map);
        map.AddEntity(entity);
        thing.SetActive(true);
        if (entity.Behaviour is null)
        {
            Log.Warning($"Entity behaviour is null ({entity})");
        }

        // Injection comes before InitializeAsync, so behaviours can use their injected properties
        // there.
        ContainerContext.Instance.InjectSceneObject(thing);
        await entity.InitializeAsync(token);
        return entity;
    }

    /// <summary>
    /// Groups are found by the enum's name and made on first need, so renaming an EntityGroup value
    /// also changes the container that is looked for.
    /// </summary>
    private static Transform GroupOf(Entity entity, IMap map)
    {
        var name = entity.Group.ToString();
        if (map.Transform.Find(name) is { } present)
        {
            return present;
        }

        var group = new SceneObject(name).Transform;
        group.SetParent(map.Transform, keepWorldPlace: false);
        return group;
    }
}
