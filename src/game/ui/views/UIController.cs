using Core.Common;
using Core.Common.Components;
using Core.GameState;

namespace Core.UI;

/// <summary>
/// Opens views for models of one kind, knows which are open, and tells subclasses of every phase. Opening a model that is
/// open already does nothing.
/// </summary>
public abstract partial class UIController<TModel> : IGameStateContainer
    where TModel : UIModel
{
    private readonly OrderedDictionary<IUILifecycle, UIComponent> _components = [];
    private readonly HashSet<IUILifecycle> _beingCreated = [];

    [Inject]
    protected IUIManager UIManager { get; private set; } = null!;

    /// <summary>Opens the view that the model names and gives back the model, so that one can await its phases.</summary>
    public IUILifecycle Show<T>(T model)
        where T : TModel
    {
        if (!IsActive(model))
        {
            ContainerContext.Instance.Inject(model);
            ShowInternal(model).SafeForget();
        }

        return model;
    }

    /// <summary>Hides the newest open view of exactly this class, if there is one.</summary>
    public void Hide<TView>()
        where TView : UIComponent
    {
        for (var i = _components.Count - 1; i >= 0; i--)
        {
            if (_components.GetAt(i).Value is var view && view.GetType() == typeof(TView))
            {
                view.Hide().SafeForget();
                return;
            }
        }
    }

    /// <summary>Hides the model's view, if it is open.</summary>
    public void Hide(IUILifecycle model) => _components.GetValueOrDefault(model)?.Hide().SafeForget();

    /// <summary>Forgets all views: they go with their scene.</summary>
    public void Clear() => ClearInternal();

    protected virtual void ClearInternal() => _components.Clear();

    /// <summary>The whole way of a view from nothing to fully shown.</summary>
    protected virtual async Flow ShowInternal<T>(T model)
        where T : TModel
    {
        _beingCreated.Add(model);
        var view = await UIManager.CreateUI<UIComponent<T>>(model.TemplateKey, model.CancellationToken);
        if (!view.IsAlive())
        {
            _beingCreated.Remove(model);
            model.Destroy();
            return;
        }

        Observe(model, view).SafeForget();
        ListenToBackButton(model, view).SafeForget();
        try
        {
            await view.Initialize(model);
            if (model.HideInitiation.IsCompleted)
            {
                throw new OperationCanceledException(model.CancellationToken);
            }

            await view.Show();
        }
        catch when (!view.IsHideInProgress)
        {
            // Nobody will ever see this view, so nobody could close it.
            model.Destroy();
            throw;
        }
    }

    // Each hook runs before the back button and before whoever began to wait later.
    private async Flow Observe<T>(T model, UIComponent<T> view)
        where T : TModel
    {
        _components.Add(model, view);
        _beingCreated.Remove(model);
        try
        {
            ObserveInitiation(model, view);
            await model.ShowInitiation;
            ShowInitiation(model, view);
            await model.ShowCompletion;
            ShowCompletion(model, view);
            await model.HideInitiation;
            HideInitiation(model, view);
            await model.HideCompletion;
            HideCompletion(model, view);
        }
        finally
        {
            ObserveCompletion(model, view);
            _components.Remove(model);
            UIManager.RemoveUI(view);
            ComponentRemoved(view);
        }
    }

    private static async Flow ListenToBackButton(UIModel model, UIComponent view)
    {
        if (view is not EventSystemContainer.IBackButtonListener listener)
        {
            return;
        }

        try
        {
            await model.ShowInitiation;
            EventSystemContainer.Instance?.RegisterBackButtonListener(listener);
            await model.HideInitiation;
        }
        finally
        {
            EventSystemContainer.Instance?.UnregisterBackButtonListener(listener);
        }
    }
}
