namespace Core.UI;

public abstract partial class UIController<TModel>
{
    /// <summary>The view is made and belongs to the open ones, but is not filled yet.</summary>
    protected virtual void ObserveInitiation<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    protected virtual void ShowInitiation<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    protected virtual void ShowCompletion<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    protected virtual void HideInitiation<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    protected virtual void HideCompletion<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    /// <summary>The view is about to leave the open ones, hidden or broken off.</summary>
    protected virtual void ObserveCompletion<T>(T model, UIComponent<T> view)
        where T : TModel
    {
    }

    /// <summary>The view has left the open ones.</summary>
    protected virtual void ComponentRemoved(UIComponent view)
    {
    }
}
