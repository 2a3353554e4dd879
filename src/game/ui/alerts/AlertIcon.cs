/*
 * Offers the pictures that can be injected into an AlertPopup, one class for each kind of trouble.
 * Each passes its template address to the base as the injection key and has a Build that makes the
 * picture through the shared one in AlertIcon.
 */
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Core.AlertPopup;

/// <summary>A picture for the <see cref="AlertPopup"/>. It comes after anything else in the slot.</summary>
public abstract class AlertIcon(string key) : UIModuleInjection(key, Slot, "icon", int.MaxValue)
{
    /// <summary>
    /// AlertPopup's template opens its module root under this same constant; the two have to agree
    /// for the icon to land there.
    /// </summary>
    public const string Slot = "Content";

    internal static SceneObject Build(string picture)
    {
        var icon = Ui.New("Icon").Size(150 * Sizes.Unit, 150 * Sizes.Unit).Icon(picture);
        // Makes the object a UI module; AlertIconModule adds nothing of its own.
        icon.Add<AlertIconModule>();
        return icon;
    }
}

public sealed class AlertIconModule : UIModule;

/// <summary>The network can't be reached.</summary>
[Template(Address)]
public sealed class NoConnectionAlertIcon() : AlertIcon(Address)
{
    public const string Address = "Assets/GameAssets/UI/AlertIcons/NoConnection";

    private static SceneObject Build() => Build("ui/alert_no_connection");
}

/// <summary>Anything else.</summary>
[Template(Address)]
public sealed class ErrorAlertIcon() : AlertIcon(Address)
{
    public const string Address = "Assets/GameAssets/UI/AlertIcons/Error";

    private static SceneObject Build() => Build("ui/alert_error");
}

/// <summary>Nothing was bought.</summary>
[Template(Address)]
public sealed class PurchaseCancelledAlertIcon() : AlertIcon(Address)
{
    public const string Address = "Assets/GameAssets/UI/AlertIcons/PurchaseCancelled";

    private static SceneObject Build() => Build("ui/alert_purchase_cancelled");
}
