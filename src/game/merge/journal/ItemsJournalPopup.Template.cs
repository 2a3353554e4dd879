/*
 * Builds the journal window in code: a titled window of fixed size whose scroll area holds a list
 * of chain groups, with the title, the list and the scroll view handed to the popup component.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(Address)]
public sealed partial class ItemsJournalPopup
{
    public const string Address = "Assets/GameAssets/UI/Merge/JournalPopup";

    private static SceneObject Build()
    {
        var window = Ui.New("ItemsJournalPopup");
        var page = window.Window(940 * Sizes.Unit, 770 * Sizes.Unit, out var title);
        title.UpdateKey("ui.journal.title");
        var chains = page.Child("Chains").Fill();
        var groups = chains.Scroll().Vertical(Sizes.Gap, stretch: true);
        var view = window.Add<ItemsJournalPopup>();
        // The popup declares these three fields without a real value, so Initialize, Localize and
        // ShowCompletion depend on this wiring.
        view._header = title;
        view._groups = groups.Element.Add(new ListView { Element = ItemsJournalGroupView.Address });
        view._scroll = chains.Get<ScrollView>();
        return window;
    }
}
