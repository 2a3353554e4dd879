namespace Core.UI;

/// <summary>
/// Marks a view class of which there is at most one. The view outlives changes of scene; it registers itself with
/// <see cref="IUIManager.Register"/> and unregisters when it leaves.
/// </summary>
public interface ISingleInstance;
