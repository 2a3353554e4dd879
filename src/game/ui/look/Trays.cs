using Core.UI.Components;
using Engine.Ui;

namespace Game.Look;

/// <summary>Places for items, which their <see cref="ItemView"/> fills.</summary>
public static class Trays
{
    /// <summary>Shows an item, undistorted.</summary>
    public static Ui Item(this Ui ui)
    {
        var image = ui.Element.GetOrAdd<Image>();
        image.KeepsAspect = true;
        ui.Element.GetOrAdd<ItemView>().Icon = image;
        return ui;
    }

    /// <summary>Makes the element a tray, and goes on with the item on it.</summary>
    public static Ui ItemTray(this Ui ui, float size)
    {
        ui.Size(size, size).Inset();
        return ui.Child("Item").Fill(size * 0.08f, size * 0.06f, size * 0.08f, size * 0.1f).Item();
    }

    /// <summary>A count at the lower edge of an item, legible on anything.</summary>
    public static Ui Count(this Ui ui) => ui.Number(Sizes.Count, Inks.Ink);
}
