namespace Core.UI;

/// <summary>How far a view has come. A phase that will never be reached ends as cancelled.</summary>
public interface IUILifecycle
{
    /// <summary>Ends when the view begins to show.</summary>
    Flow ShowInitiation { get; }

    /// <summary>Ends when the view is fully shown.</summary>
    Flow ShowCompletion { get; }

    /// <summary>Ends when the view begins to hide.</summary>
    Flow HideInitiation { get; }

    /// <summary>Ends when the view is gone.</summary>
    Flow HideCompletion { get; }

    /// <summary>Ends the model's life and every wait for a phase that is still to come.</summary>
    void Destroy();
}
