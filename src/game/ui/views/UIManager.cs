/*
 * Hands out views by template key from the current scene's pool and gives them back to it. Views
 * that are marked as single instances and registered are kept in a table, and both CreateUI
 * overloads look there before they spawn. A spawn that fails or is cancelled yields null instead
 * of an exception, so callers must test the result.
 */
using Core.GameState;

namespace Core.UI;

public sealed class UIManager : IUIManager, IGameStateContainer
{
    /// <summary>
    /// Keyed by the exact runtime type, so asking for a base class or an interface misses the
    /// entry.
    /// </summary>
    private readonly Dictionary<Type, IUIComponent> _singletons = [];
    private UIPool? _pool;

    public RectTransform? CanvasRect => Pool?.SceneObject.Rect;

    /// <summary>
    /// The scene is searched only when no pool is held, and a search that finds none is repeated at
    /// the next access.
    /// </summary>
    private UIPool? Pool => _pool.OrNull() ?? (_pool = LoadedScenes.Current.Find<UIPool>());

    public void Register(IUIComponent view)
    {
        if (view is not ISingleInstance)
        {
            return;
        }

        var type = view.GetType();
        if (Singleton(type) is { } first && !ReferenceEquals(first, view))
        {
            Log.Error($"[UI Manager] singleton instance of {type.FullName} already exists!");
            return;
        }

        _singletons[type] = view;
    }

    public void Unregister(IUIComponent view) => _singletons.Remove(view.GetType());

    public async Flow<T?> CreateUI<T>(string templateKey, CancellationToken token = default)
        where T : class, IUIComponent => Singleton(typeof(T)) as T ?? await Spawn<T>(templateKey, token);

    public async Flow<T?> CreateUI<T>(IUIModel model, CancellationToken token = default)
        where T : class, IUIComponentWithModel
    {
        if (Singleton(model.GetViewType()) is T single)
        {
            return single;
        }

        var view = await Spawn<T>(model.TemplateKey, token);
        if (view is not null)
        {
            // The view is returned even if filling it fails or is cancelled, since LogFailure lets
            // neither through.
            await LogFailure(view.Initialize(model));
        }

        return view;
    }

    public void RemoveUI(UIComponent? view) => Pool?.Despawn(view);

    /// <summary>The next view comes from the next scene's pool.</summary>
    public void Clear() => _pool = null;

    private static async Flow LogFailure(Flow flow)
    {
        try
        {
            await flow;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private async Flow<T?> Spawn<T>(string templateKey, CancellationToken token)
        where T : class, IUIComponent
    {
        if (Pool is not { } pool)
        {
            Log.Error($"[UI Manager] no scene shows views, so there is no place for {templateKey}");
            return null;
        }

        var spawn = pool.Spawn<T>(templateKey, token);
        // LogFailure swallows the exception, so only the flow's own status still tells success
        // from failure. Result is read after that test.
        await LogFailure(spawn);
        if (spawn.Status != FlowStatus.Succeeded)
        {
            return null;
        }

        spawn.Result.Transform.SetLast();
        return spawn.Result;
    }

    // One that was destroyed without a farewell counts as gone.
    private IUIComponent? Singleton(Type type) =>
        _singletons.GetValueOrDefault(type) is { } view && (view as Living)?.IsDestroyed != true ? view : null;
}
