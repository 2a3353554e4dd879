using Core.Common.Components;

namespace Core.UI.Components;

/// <summary>Passes on the clicks of a control, and the back button, to whoever cares at the moment.</summary>
public sealed class ClickHandler : Component, EventSystemContainer.IBackButtonListener
{
    public Action? OnClick { get; set; }

    /// <summary>To be bound to a control.</summary>
    public void OnClickHandler() => OnClick?.Invoke();

    void EventSystemContainer.IBackButtonListener.OnBackButton() => OnClickHandler();
}
