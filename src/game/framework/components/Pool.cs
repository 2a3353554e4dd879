using System.Numerics;

namespace Core.Common.Components;

/// <summary>
/// Lends scene objects made from templates and keeps the returned ones, switched off, for the next time.
/// </summary>
public sealed partial class Pool
{
    private readonly Dictionary<object, InstancePool> _pools = [];
    private bool _destroyed;

    /// <summary>
    /// Lends an object made from the template with this key. Gives none without a key, after the pool's end and when
    /// the token is cancelled already.
    /// </summary>
    public Flow<SceneObject?> Spawn(object? key, Transform? parent, CancellationToken token = default) =>
        Spawn(key, parent, Vector3.Zero, Vector3.Zero, token);

    public Flow<SceneObject?> Spawn(object? key, Transform? parent, Vector3 position, CancellationToken token = default) =>
        Spawn(key, parent, position, Vector3.Zero, token);

    public Flow<SceneObject?> Spawn(object? key, Transform? parent, Vector3 position, Vector3 euler, CancellationToken token = default) =>
        key is null || _destroyed ? Flow.FromResult<SceneObject?>(null) : PoolOf(key).Spawn(parent, position, euler, token);

    /// <summary>Takes in an object that was made elsewhere.</summary>
    public void Insert(object key, SceneObject instance)
    {
        instance.GetOrAdd<InstancePoolLink>().Pool = PoolOf(key);
        Despawn(instance);
    }

    /// <summary>Gives an object back to the pool it came from, whichever that is; one that came from none is destroyed.</summary>
    public void Despawn(SceneObject? instance)
    {
        if (!instance.IsAlive())
        {
            Log.Warning("[Addressable] A missing object can't be despawned");
        }
        else if (instance.Get<InstancePoolLink>() is { } link)
        {
            link.Pool.Despawn(instance);
        }
        else
        {
            instance.Destroy();
        }
    }

    /// <summary>Frees the objects with this key that nobody has borrowed.</summary>
    public void Clear(object key) => _pools.GetValueOrDefault(key)?.Clear();

    public void Clear()
    {
        foreach (var pool in _pools.Values)
        {
            pool.Clear();
        }
    }

    /// <summary>Frees what nobody has borrowed and ends the pool for good.</summary>
    public void Destroy()
    {
        foreach (var pool in _pools.Values)
        {
            pool.Destroy();
        }

        _pools.Clear();
        _destroyed = true;
    }

    private InstancePool PoolOf(object key)
    {
        if (!_pools.TryGetValue(key, out var pool))
        {
            _pools[key] = pool = new InstancePool(key);
        }

        return pool;
    }
}
