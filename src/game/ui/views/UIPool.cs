using Core.Common;
using Core.Common.Components;

namespace Core.UI;

/// <summary>Sits on a scene's canvas, where the views lie, and lends them.</summary>
public sealed class UIPool : Component
{
    private readonly Pool _pool = new();

    [Inject]
    private Container? Container { get; set; }

    /// <summary>
    /// Lends a view of this class, injected and switched off. Nothing on it has run before its injection. Fails when the
    /// template holds no such view.
    /// </summary>
    public async Flow<T> Spawn<T>(string templateKey, CancellationToken token = default)
        where T : class, IUIComponent
    {
        var instance = await _pool.Spawn(templateKey, Offstage.Place, token);
        if (token.IsCancellationRequested || IsDestroyed)
        {
            Despawn(instance);
            throw new OperationCanceledException(token);
        }

        if (instance is null)
        {
            throw new InvalidOperationException($"Pool spawn: {templateKey}");
        }

        if (instance.Get<UIComponent>() is not T view)
        {
            Despawn(instance);
            throw new InvalidOperationException($"UI <{typeof(T)}> not found on path: {templateKey}");
        }

        if (Container is null)
        {
            Despawn(instance);
            throw new InvalidOperationException($"No container has injected the UI pool, so UI <{typeof(T)}> on path {templateKey} can't be.");
        }

        Container.InjectTree(instance);
        if (instance.Get<ContainerBinding>() is { } binding)
        {
            Container.Bind(binding);
        }

        instance.SetActive(false);
        Place(instance, isSingle: view is ISingleInstance);
        return view;
    }

    /// <summary>Takes a view back.</summary>
    public void Despawn(UIComponent? view)
    {
        if (view.IsAlive())
        {
            Return(view).SafeForget();
        }
    }

    protected override void OnDestroy()
    {
        _pool.Destroy();
        Container = null;
    }

    private async Flow Return(UIComponent view)
    {
        // Whoever breaks a model off leaves its view in the middle of things.
        if (view.IsOpen)
        {
            view.Hide().SafeForget();
        }

        while (view.IsBusy && view.IsAlive())
        {
            await Flow.NextFrame();
        }

        Despawn(view.SceneObject);
    }

    private void Despawn(SceneObject? instance)
    {
        if (instance.IsAlive())
        {
            _pool.Despawn(instance);
        }
    }

    private void Place(SceneObject instance, bool isSingle)
    {
        instance.Transform.SetParent(isSingle ? null : Transform, keepWorldPlace: false);
        if (isSingle)
        {
            LoadedScenes.Current.Persistent.Add(instance);
        }
    }
}
