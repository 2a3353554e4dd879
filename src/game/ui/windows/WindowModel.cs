namespace Core.UI.Components.Window;

/// <summary>What one opening of a window shows.</summary>
public class WindowModel(string templateKey) : UIModel(templateKey)
{
    /// <summary>Who goes on showing things over it, if anybody. All others wait until it has closed.</summary>
    public object? Owner { get; init; }
}
