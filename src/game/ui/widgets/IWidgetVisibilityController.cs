namespace Core.UI.Components.Widget;

/// <summary>Something in front of the map that decides which HUD widgets are seen with it.</summary>
public interface IWidgetVisibilityController
{
    /// <param name="guid">Names the widget: for counters, the item that they count.</param>
    WidgetState GetWidgetVisibility(string guid);
}
