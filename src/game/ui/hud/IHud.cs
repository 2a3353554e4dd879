/*
 * Lets others ask whether a HUD is visible without knowing its class.
 */
namespace Core.UI;

public interface IHud
{
    bool IsVisible { get; }
}
