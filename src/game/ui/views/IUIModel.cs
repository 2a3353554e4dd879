namespace Core.UI;

/// <summary>Says which view shows it.</summary>
public interface IUIModel
{
    /// <summary>The address of the view's template.</summary>
    string TemplateKey { get; }

    Type GetViewType();
}
