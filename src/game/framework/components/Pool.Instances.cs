/*
 * Reuses returned objects of one key before it instantiates new ones through the asset store. A
 * new instance gets a link to its pool, and Pool.Despawn follows that link to bring it back here.
 * Lent objects are not tracked, so Clear and Destroy release only those waiting on the stack.
 */
using System.Numerics;
using Engine.Assets;

namespace Core.Common.Components;

public sealed partial class Pool
{
    /// <summary>The objects of one key.</summary>
    public sealed class InstancePool(object key)
    {
        private readonly object _key = key;
        private readonly Stack<SceneObject> _instances = [];
        private bool _destroyed;
        private int _nextID = 1;

        public async Flow<SceneObject?> Spawn(Transform? parent, Vector3 position, Vector3 euler, CancellationToken token)
        {
            if (token.IsCancellationRequested)
            {
                return null;
            }

            // Pooled objects may have been destroyed while they waited; those are dropped and the
            // next one is tried.
            while (_instances.TryPop(out var pooled))
            {
                if (pooled.IsAlive())
                {
                    pooled.Transform.SetParent(parent, keepWorldPlace: false);
                    pooled.Transform.LocalPosition = position;
                    pooled.Transform.LocalEuler = euler;
                    pooled.SetActive(true);
                    return pooled;
                }
            }

            var instance = await AssetStore.Current.Instantiate(_key, parent, position, euler, token);
            if (instance is null)
            {
                return null;
            }

            // The pool can end or the token can fire during the await, so the fresh instance is
            // released instead of handed out.
            if (_destroyed || token.IsCancellationRequested)
            {
                AssetStore.Current.ReleaseInstance(instance);
                return null;
            }

            instance.Name = $"{instance.Name} ({_nextID++})";
            instance.Add<InstancePoolLink>().Pool = this;
            return instance;
        }

        public void Despawn(SceneObject instance)
        {
            instance.SetActive(false);
            // An object returned twice must not lie on the stack twice, or two borrowers would
            // receive the same one.
            if (!_instances.Contains(instance))
            {
                _instances.Push(instance);
            }
        }

        public void Clear()
        {
            while (_instances.TryPop(out var instance))
            {
                AssetStore.Current.ReleaseInstance(instance);
            }
        }

        public void Destroy()
        {
            Clear();
            // Spawn reads this after its await, so a load still under way releases its instance.
            _destroyed = true;
        }
    }

    /// <summary>Tells an instance where it belongs.</summary>
    public sealed class InstancePoolLink : Component
    {
        public InstancePool Pool { get; internal set; } = null!;
    }
}
