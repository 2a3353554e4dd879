namespace Core.UI;

/// <summary>
/// A view that shows a model: fill it from <see cref="Model"/> in <see cref="Initialize()"/>. The same view may be lent
/// again, with another model.
/// </summary>
public abstract class UIComponent<TModel> : UIComponentWithModel
    where TModel : UIModel
{
    /// <summary>None while the view is not in use.</summary>
    public TModel Model { get; set; } = null!;

    public override async Flow Initialize(IUIModel model)
    {
        Model = (TModel)model;
        IsInitializing = true;
        try
        {
            await Initialize();
        }
        finally
        {
            IsInitializing = false;
        }
    }

    public override async Flow Show()
    {
        var model = Model;
        model?.ShowInitiationSource.TrySetResult();
        try
        {
            await RunShow().AttachToken(model?.CancellationToken ?? default);
            model?.ShowCompletionSource.TrySetResult();
        }
        catch (OperationCanceledException)
        {
            model?.ShowCompletionSource.TrySetCanceled();
        }
    }

    public override async Flow Hide()
    {
        // A view can be hidden before its show has begun.
        var model = Model;
        if (IsHideInProgress || (!IsOpen && model is null or { HideInitiation.IsCompleted: true }))
        {
            return;
        }

        IsHideInProgress = true;
        model?.ShowInitiationSource.TrySetCanceled();
        model?.ShowCompletionSource.TrySetCanceled();
        model?.HideInitiationSource.TrySetResult();
        var hide = RunHide();
        try
        {
            await hide.AttachToken(model?.CancellationToken ?? default);
            model?.HideCompletionSource.TrySetResult();
        }
        catch (OperationCanceledException)
        {
            model?.HideCompletionSource.TrySetCanceled();
            await hide;
        }

        // Whoever heard of the end may have opened the same view for another model.
        if (ReferenceEquals(Model, model))
        {
            Model = null!;
        }

        model?.Destroy();
    }

    /// <summary>Fills the view from its model. It is shown when this ends.</summary>
    protected virtual Flow Initialize() => Flow.Completed;

    /// <summary>The view is destroyed, perhaps in the middle of its use.</summary>
    protected virtual void OnDestroyed()
    {
    }

    protected override void OnDestroy()
    {
        OnDestroyed();
        Model?.Destroy();

        // A view that closes needs its model to the end, and forgets it then.
        if (!IsHideInProgress)
        {
            Model = null!;
        }
    }
}
