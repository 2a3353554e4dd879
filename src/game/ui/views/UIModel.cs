namespace Core.UI;

/// <summary>
/// What one opening of a view shows, and how far it has come. Whoever opens a view can simply await
/// <see cref="HideCompletion"/>. A model serves once.
/// </summary>
public class UIModel : IUILifecycle, IUIModel
{
    private readonly CancellationTokenSource _cancellationSource = new();

    public UIModel(string templateKey)
    {
        TemplateKey = templateKey;
        CancellationToken = _cancellationSource.Token;
    }

    public string TemplateKey { get; }

    /// <summary>Fires when the model is cancelled or its view is gone. Work for the view should end with it.</summary>
    public CancellationToken CancellationToken { get; set; }

    public FlowSource ShowInitiationSource { get; } = new();

    public FlowSource ShowCompletionSource { get; } = new();

    public FlowSource HideInitiationSource { get; } = new();

    public FlowSource HideCompletionSource { get; } = new();

    public Flow ShowInitiation => ShowInitiationSource.Flow;

    public Flow ShowCompletion => ShowCompletionSource.Flow;

    public Flow HideInitiation => HideInitiationSource.Flow;

    public Flow HideCompletion => HideCompletionSource.Flow;

    /// <summary>The class of the view; only models that are opened without a controller need it.</summary>
    public virtual Type GetViewType() => throw new NotImplementedException($"{GetType().Name} names no view class.");

    /// <summary>Ends every phase as if a view had come and gone, for what needed none.</summary>
    public void Pass()
    {
        ShowInitiationSource.TrySetResult();
        ShowCompletionSource.TrySetResult();
        HideInitiationSource.TrySetResult();
        HideCompletionSource.TrySetResult();
        Destroy();
    }

    /// <summary>Breaks the opening off, wherever it is.</summary>
    public void Cancel()
    {
        // The last phase first: whoever hears that one was cancelled must not find a later one still open.
        HideCompletionSource.TrySetCanceled();
        HideInitiationSource.TrySetCanceled();
        ShowCompletionSource.TrySetCanceled();
        ShowInitiationSource.TrySetCanceled();
        _cancellationSource.Cancel();
    }

    public virtual void Destroy() => Cancel();
}
