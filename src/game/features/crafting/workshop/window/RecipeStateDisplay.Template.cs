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
        place.States(STATE_NORMAL, STATE_COMPLETED, STATE_LOCKED);
        StateViewContainer = place.Get<StateViewContainer>();
        var tray = place.Child("Tray").Size(size, size).Inset();
        var item = tray.Child("Item").Fill(size * 0.08f, size * 0.06f, size * 0.08f, size * 0.1f);
        ItemPackView = item.Add<ItemPackView>();
        item.Item().When(STATE_LOCKED, static look => look.Alpha(0.4f)).Otherwise(static look => look.Alpha(1));
        ItemPackView.Amount = tray.Child("Amount").Anchor(0.8f, 0.16f).Size(size, size * 0.32f).Count().Get<Label>();
        tray.Child("Done").Anchor(0.95f, 0.9f).Size(size * 0.46f, size * 0.46f).Icon("ui/icon_check").ShownIn(STATE_COMPLETED);
        tray.Child("Lock").Size(size * 0.6f, size * 0.6f).Icon("items/padlock").ShownIn(STATE_LOCKED);
    }
}
