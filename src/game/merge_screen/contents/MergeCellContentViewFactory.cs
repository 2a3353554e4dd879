/*
 * Takes views from a pool by the address in the model, and puts them back when a cell is done with
 * them. A view gets its dependencies first and its model second, and loses the model before it
 * returns.
 */
using Core.Common.Components;

namespace Game.Merge.UI;

/// <summary>Lends the pictures of items to the cells.</summary>
public sealed class MergeCellContentViewFactory : IDisposable
{
    private readonly Pool _pool = new();

    /// <summary>Where views wait for their next use.</summary>
    public Transform? InstancesStorageContainer { get; set; }

    [Inject]
    private Container Container { get; set; } = null!;

    public async Flow<IMergeCellContentView?> CreateView(
        IMergeCellContentModel model, Transform parent, CancellationToken token = default)
    {
        var instance = await _pool.Spawn(model.ViewTemplate, parent, token);
        if (instance?.Get<IMergeCellContentView>() is not { } view)
        {
            return null;
        }

        // Must come before the model is set, because setting it draws at once, and a factory's
        // view needs its injected context for that.
        Container.InjectTree(instance);
        view.Model = model;
        return view;
    }

    public void DestroyView(IMergeCellContentView view)
    {
        // Clearing the model makes the next one count as a change, so a reused view draws itself
        // again.
        view.Model = null;
        _pool.Despawn(view.SceneObject);
        if (InstancesStorageContainer is { IsDestroyed: false })
        {
            view.SceneObject.Transform.SetParent(InstancesStorageContainer, keepWorldPlace: false);
        }
    }

    public void Dispose() => _pool.Destroy();
}
