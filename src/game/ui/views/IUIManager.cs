namespace Core.UI;

/// <summary>Makes views and takes them back.</summary>
public interface IUIManager
{
    /// <summary>The rectangle that all views lie in; none while no scene shows any.</summary>
    RectTransform? CanvasRect { get; }

    /// <summary>Makes a view the one of its class, if its class allows only one.</summary>
    void Register(IUIComponent view);

    void Unregister(IUIComponent view);

    /// <summary>
    /// A view from a template, not shown yet, in front of all others; or the one that there is, if its class allows only
    /// one. None when it can't be made.
    /// </summary>
    Flow<T?> CreateUI<T>(string templateKey, CancellationToken token = default)
        where T : class, IUIComponent;

    /// <summary>The same for a model, with which the view is filled.</summary>
    Flow<T?> CreateUI<T>(IUIModel model, CancellationToken token = default)
        where T : class, IUIComponentWithModel;

    /// <summary>Gives a view back. It is lent again as soon as nothing runs on it any more.</summary>
    void RemoveUI(UIComponent? view);
}
