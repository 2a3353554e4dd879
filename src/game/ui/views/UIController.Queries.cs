namespace Core.UI;

public abstract partial class UIController<TModel>
{
    /// <summary>True while any view is open.</summary>
    public bool HasActive => _components.Count > 0;

    protected UIComponent? Newest => _components.Count > 0 ? _components.GetAt(_components.Count - 1).Value : null;

    public bool HasAnyActive() => HasActive;

    /// <summary>True while the model is open, or about to be.</summary>
    public bool IsActive(IUILifecycle model) => _components.ContainsKey(model) || _beingCreated.Contains(model);

    /// <summary>True while any model of this class is open, or about to be.</summary>
    public bool IsActive<T>()
        where T : class, IUILifecycle => GetLifecycle<T>() is not null;

    /// <summary>The oldest open model of this class, or else one that is about to be.</summary>
    public T? GetLifecycle<T>()
        where T : class, IUILifecycle =>
        _components.Keys.OfType<T>().FirstOrDefault() ?? _beingCreated.OfType<T>().FirstOrDefault();

    /// <summary>The model's open view, if it is of this class.</summary>
    public TView? Get<TView>(IUILifecycle model)
        where TView : class => _components.GetValueOrDefault(model) as TView;

    /// <summary>The open views of this class, oldest first.</summary>
    public List<TView> GetUIComponentsBehaviors<TView>()
        where TView : class => [.. _components.Values.OfType<TView>()];

    public bool IsShowInitiated(string viewName) => HasReached(viewName, static model => model.ShowInitiation);

    public bool IsShowCompleted(string viewName) => HasReached(viewName, static model => model.ShowCompletion);

    public bool IsHideInitiated(string viewName) => HasReached(viewName, static model => model.HideInitiation);

    public bool IsHideCompleted(string viewName) => HasReached(viewName, static model => model.HideCompletion);

    private bool HasReached(string viewName, Func<IUILifecycle, Flow> phase)
    {
        foreach (var (model, view) in _components)
        {
            if (view.GetType().Name == viewName && phase(model).Status == FlowStatus.Succeeded)
            {
                return true;
            }
        }

        return false;
    }
}
