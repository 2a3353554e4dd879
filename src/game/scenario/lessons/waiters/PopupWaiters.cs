using Core.UI.Components.Window;

namespace Game.Tutorial.Scripts.Waiters;

/// <summary>Waits until a window for such a model begins to open.</summary>
public sealed class PopupShowInitiationWaiter<T> : BaseWaiter
    where T : WindowModel
{
    [EventHandler(WindowEvent.SHOW_INITIATION)]
    private void OnShow(WindowModel? model) => CompleteIf(model is T);
}

/// <summary>Waits until a window for such a model is open.</summary>
public sealed class PopupShowCompletionWaiter<T> : BaseWaiter
    where T : WindowModel
{
    [EventHandler(WindowEvent.SHOW_COMPLETION)]
    private void OnShown(WindowModel? model) => CompleteIf(model is T);
}

/// <summary>Waits until a window for such a model is closed.</summary>
public sealed class PopupHideWaiter<T> : BaseWaiter
    where T : WindowModel
{
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnHidden(WindowModel? model) => CompleteIf(model is T);
}
