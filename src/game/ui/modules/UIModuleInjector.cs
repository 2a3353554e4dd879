using Core.Common;
using Core.Common.Components;
using Core.Common.Extensions;
using Core.UI.Components.RTL;

namespace Core.UI.ModuleInjection;

/// <summary>
/// Puts modules into the slots of a view and takes them out. When the view is switched off, all of them go.
/// </summary>
public sealed class UIModuleInjector : Component
{
    private readonly Pool _pool = new();

    // Modules on their way into a slot. One that is rejected meanwhile leaves this list.
    private readonly List<IUIModuleInjection> _queue = [];

    // Modules that take leave. One that is called back meanwhile leaves this set, and stays.
    private readonly HashSet<UIModule> _leaving = [];

    public List<UIModuleRoot> Roots { get; } = [];

    /// <summary>
    /// Shows a module, or updates it if its slot has it already. None when there is no such slot or template, and while
    /// the same module is on its way.
    /// </summary>
    public async Flow<IUIModule?> Inject(IUIModuleInjection? injection)
    {
        if (injection is null || _queue.Exists(queued => IsSame(queued, injection)) || FindRoot(injection) is not { } root)
        {
            return null;
        }

        if (root.Find(injection.InstanceID) is { } shown)
        {
            _leaving.Remove(shown);
            await shown.Initialize(injection);
            return shown;
        }

        _queue.Add(injection);
        SceneObject? instance = null;
        try
        {
            instance = await _pool.Spawn(injection.Key, Offstage.Place);
            if (Prepare(instance, injection, root) is not { } module)
            {
                Despawn(instance);
                return null;
            }

            await module.Initialize(injection);
            if (!_queue.Exists(queued => ReferenceEquals(queued, injection)) || !module.IsAlive() || !root.IsAlive())
            {
                Despawn(instance);
                return null;
            }

            root.Insert(module);
            return module;
        }
        catch
        {
            Despawn(instance);
            throw;
        }
        finally
        {
            _queue.RemoveAll(queued => ReferenceEquals(queued, injection));
        }
    }

    /// <summary>Has the module take leave, if it is there.</summary>
    public void Reject(IUIModuleInjection? injection)
    {
        if (injection is null)
        {
            return;
        }

        _queue.RemoveAll(queued => IsSame(queued, injection));
        if (FindRoot(injection) is { } root && root.Find(injection.InstanceID) is { } module)
        {
            _leaving.Add(module);
            module.Despawn(() =>
            {
                if (_leaving.Remove(module) && root.Remove(module))
                {
                    Despawn(module.SceneObject);
                }
            });
        }
    }

    /// <summary>Takes all modules out at once.</summary>
    public void RejectAll()
    {
        _queue.Clear();
        _leaving.Clear();
        foreach (var root in Roots)
        {
            UIModule[] modules = [.. root.Injections];
            root.Clear();
            Array.ForEach(modules, module => Despawn(module.SceneObject));
        }
    }

    /// <summary>Frees the modules that wait for their next use, and forgets those on their way.</summary>
    public void Clear()
    {
        _pool.Clear();
        _queue.Clear();
    }

    /// <summary>The shown modules of this class, slot by slot.</summary>
    public IEnumerable<T> Get<T>() => Roots.SelectMany(root => root.Injections).OfType<T>();

    // What a template has put into the slots waits there for the first injection of its kind.
    protected override void OnCreate()
    {
        foreach (var child in Roots.SelectMany(root => root.Transform.Children).ToArray())
        {
            if (child.SceneObject.Get<UIModule>() is { } module)
            {
                _pool.Insert(module.RuntimeKey, module.SceneObject);
                child.SetLast();
            }
        }
    }

    protected override void OnDisable() => RejectAll();

    protected override void OnDestroy() => Clear();

    private static bool IsSame(IUIModuleInjection one, IUIModuleInjection other) =>
        one.RootID == other.RootID && one.InstanceID == other.InstanceID;

    private static UIModule? Prepare(SceneObject? instance, IUIModuleInjection injection, UIModuleRoot root)
    {
        if (instance?.Get<UIModule>() is not { } module || !root.IsAlive())
        {
            Log.Error($"[UIModuleInjection] Pool spawn error for {injection.Key} {injection.GetType()}");
            return null;
        }

        if (!ContainerContext.Instance.IsValid)
        {
            Log.Error($"[UIModuleInjection] No scene's container can inject {injection.Key} {injection.GetType()}");
            return null;
        }

        RTLPage.Join(instance, root.Transform);
        ContainerContext.Instance.InjectSceneObject(instance);
        module.InstanceID = injection.InstanceID;
        module.Order = injection.Order;
        module.Transform.SetParentAndReset(root.Transform);
        return module;
    }

    private UIModuleRoot? FindRoot(IUIModuleInjection injection) => Roots.Find(root => root.ID == injection.RootID);

    private void Despawn(SceneObject? instance)
    {
        if (instance.IsAlive())
        {
            _pool.Despawn(instance);

            // It waits in its slot, where the shown modules count their places from the front.
            instance.Transform.SetLast();
        }
    }
}
