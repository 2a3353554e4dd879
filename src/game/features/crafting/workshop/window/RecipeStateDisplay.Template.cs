/*
 * Builds the elements through which RecipeStateDisplay shows its product. Draw and DrawDish take
 * the same path: AddTray declares the three states and lays the picture, DrawProduct makes the
 * item view with its amount, and AddMarks adds the check mark and the padlock. None of them sets
 * the Timer, so the caller has to do that before a model is given.
 */
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Crafting.UI;

public partial class RecipeStateDisplay
{
    /// <summary>Puts the product on a tray into the middle of the place.</summary>
    internal void Draw(Ui place, float size)
    {
        var tray = AddTray(place, size, out var picture);
        DrawProduct(picture, tray.Child("Amount").Anchor(0.8f, 0.16f).Size(size, size * 0.32f));
        AddMarks(tray, size);
    }

    /// <summary>Puts a dish there, and into its corner what it gives. Goes on with the dish.</summary>
    internal Ui DrawDish(Ui place, float size, out SceneObject gain)
    {
        var tray = AddTray(place, size, out var dish);
        var corner = tray.Child("Gain").Fill();
        // The item and its amount hang under one element, so that the caller can hide both at
        // once.
        gain = corner;
        DrawProduct(
            corner.Child("Item").Anchor(0.86f, 0.17f).Size(size * 0.36f, size * 0.36f),
            corner.Child("Amount").Anchor(0.46f, 0.15f).Size(size * 0.5f, size * 0.32f));
        AddMarks(tray, size);
        return dish.Icon("items/toast");
    }

    private static Ui AddTray(Ui place, float size, out Ui picture)
    {
        place.States(STATE_NORMAL, STATE_COMPLETED, STATE_LOCKED);
        var tray = place.Child("Tray").Size(size, size).Inset();
        // The picture fades to 0.4 while the recipe is locked, and the other branch brings it back
        // to full when the lock goes.
        picture = tray.Child("Picture").Fill(size * 0.08f, size * 0.06f, size * 0.08f, size * 0.1f)
            .When(STATE_LOCKED, static look => look.Alpha(0.4f)).Otherwise(static look => look.Alpha(1));
        return tray;
    }

    private void DrawProduct(Ui picture, Ui amount)
    {
        ItemPackView = picture.Add<ItemPackView>();
        ItemPackView.Amount = amount.Count().Get<Label>();
        picture.Item();
    }

    private void AddMarks(Ui tray, float size)
    {
        // The states were declared on the place around the tray, so the container is looked for
        // upwards. AddTray must have run before.
        StateViewContainer = tray.Element.GetInParents<StateViewContainer>();
        tray.Child("Done").Anchor(0.95f, 0.76f).Size(size * 0.46f, size * 0.46f).Icon("ui/icon_check").ShownIn(STATE_COMPLETED);
        tray.Child("Lock").Size(size * 0.6f, size * 0.6f).Icon("items/padlock").ShownIn(STATE_LOCKED);
    }
}
