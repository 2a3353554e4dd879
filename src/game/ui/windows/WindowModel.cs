namespace Core.UI.Components.Window;

/// <summary>What one opening of a window shows.</summary>
public class WindowModel(string templateKey) : UIModel(templateKey);
