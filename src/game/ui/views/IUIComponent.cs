namespace Core.UI;

/// <summary>A view, as those see it who only open and close it.</summary>
public interface IUIComponent
{
    Transform Transform { get; }

    /// <summary>Ends when the view is fully shown.</summary>
    Flow Show();

    /// <summary>Ends when the view is gone. Hiding one that hides already, or isn't there, does nothing.</summary>
    Flow Hide();
}

/// <summary>A view that shows a model whose class its user need not know.</summary>
public interface IUIComponentWithModel : IUIComponent
{
    /// <summary>Takes the model and fills the view from it, before it is shown.</summary>
    Flow Initialize(IUIModel model);
}
