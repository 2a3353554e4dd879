using Core.Common.Components;
using Core.Common.Scopes;
using Core.UI.Components.RTL;
using Engine.Assets;

namespace Core.UI.Components;

/// <summary>
/// Shows one element for each of some models, in their order, after the children that the list was built with. Call
/// <see cref="Spawn"/> again with other models: elements that are there already serve again.
/// </summary>
public class ListView : Component
{
    private readonly List<Component> _instances = [];
    private int? _orphans;

    [Inject]
    private Container? Container { get; set; }

    /// <summary>The address of the elements' template, where no other is chosen.</summary>
    public string Element { get; set; } = "";

    /// <summary>Whether <see cref="Element"/> counts. Lists that choose a template for each model say no.</summary>
    public virtual bool UseElement => true;

    /// <summary>All elements, also those that wait for their next use.</summary>
    public IReadOnlyList<Component> Instances => _instances;

    public bool Any => _instances.Exists(IsActive);

    public int Count => _instances.Count(IsActive);

    /// <summary>How many children the list had before its first element.</summary>
    protected int Orphans => _orphans ??= Transform.Children.Count;

    public List<Component> ActiveInstances() => _instances.FindAll(IsActive);

    public List<T> ActiveInstances<T>() => [.. ActiveInstances().Cast<T>()];

    /// <summary>Ends when every element has filled itself.</summary>
    /// <param name="models">One for each element.</param>
    /// <param name="factory">Chooses a template's address for a model, if not all have the same.</param>
    /// <param name="callback">Called for each element when it is filled.</param>
    public async Flow Spawn<TModel, TView>(
        IReadOnlyList<TModel> models, Func<TModel, string>? factory = null, Action<TModel, TView>? callback = null)
        where TView : Component, IListViewComponent
    {
        await PrepareInstances(models.Count);
        using var scope = ListScope<Flow>.Create(out var tasks);
        for (var i = 0; i < models.Count; i++)
        {
            var model = models[i];
            if (await Take<TModel, TView>(tasks.Count, factory?.Invoke(model) ?? Element, model, models) is { } view)
            {
                ActivateInstance(view.SceneObject, i, models.Count);
                tasks.Add(Initialize(model, view, callback));
            }
        }

        await Flow.WhenAll(tasks);
    }

    /// <summary>Frees all elements.</summary>
    public void Clear()
    {
        _instances.ForEach(static instance => AssetStore.Current.ReleaseInstance(instance.SceneObject));
        _instances.Clear();
    }

    /// <summary>Puts all elements away before some are used again.</summary>
    protected virtual Flow PrepareInstances(int count)
    {
        _ = Orphans;
        _instances.RemoveAll(static instance => !instance.IsAlive());
        _instances.ForEach(static instance => instance.SceneObject.SetActive(false));
        return Flow.Completed;
    }

    /// <summary>Puts an element in its place and switches it on.</summary>
    protected virtual void ActivateInstance(SceneObject instance, int index, int count)
    {
        instance.Transform.SiblingIndex = Orphans + index;
        instance.SetActive(true);
    }

    protected override void OnDestroy() => Clear();

    private static bool IsActive(Component instance) => instance is { IsDestroyed: false, SceneObject.IsActiveSelf: true };

    private static async Flow Initialize<TModel, TView>(TModel model, TView view, Action<TModel, TView>? callback)
        where TView : IListViewComponent
    {
        view.Model = model;
        await view.Initialize();
        callback?.Invoke(model, view);
    }

    /// <summary>An element from this template, put at an index after which none is in use yet.</summary>
    private async Flow<TView?> Take<TModel, TView>(int index, string key, TModel model, IReadOnlyList<TModel> models)
        where TView : Component, IListViewComponent
    {
        // A model keeps its element: a tooltip may point there.
        var found = FindFree(view => ReferenceEquals(view.Model, model));
        if (found < 0)
        {
            found = FindFree(view => !models.Any(other => ReferenceEquals(view.Model, other)));
        }

        if (found < 0)
        {
            if (await Make<TView>(key) is not { } made)
            {
                return null;
            }

            found = _instances.Count;
            _instances.Add(made);
        }

        (_instances[index], _instances[found]) = (_instances[found], _instances[index]);
        return (TView)_instances[index];

        int FindFree(Predicate<TView> fits) => _instances.FindIndex(index, instance => instance is TView view && view.AssetKey == key && fits(view));
    }

    private async Flow<TView?> Make<TView>(string key)
        where TView : Component, IListViewComponent
    {
        var container = Container
            ?? throw new InvalidOperationException($"Nobody has injected the list {SceneObject.Name}, so it can't make a {typeof(TView)}.");
        var instance = await AssetStore.Current.Instantiate(key, Offstage.Place);
        if (instance?.Get<TView>() is not { } view || IsDestroyed)
        {
            Log.Error($"The list {SceneObject.Name} gets no {typeof(TView)} from '{key}'.");
            instance?.Destroy();
            return null;
        }

        view.AssetKey = key;
        RTLPage.Join(instance, Transform);
        container.InjectTree(instance);
        instance.SetActive(false);
        instance.Transform.SetParent(Transform, keepWorldPlace: false);
        return view;
    }
}
