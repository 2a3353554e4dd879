/*
 * Builds the journal window: a title and a scrolling column of chain groups. The groups are
 * spawned later into the list from their own template, so the column starts empty. The popup gets
 * its parts in the initializer as it is added.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Journal;

[Template(TEMPLATE)]
public sealed partial class ItemsJournalPopup
{
    public const string TEMPLATE = "Assets/GameAssets/UI/Merge/JournalPopup";

    private static SceneObject Build()
    {
        var window = Ui.New("ItemsJournalPopup");
        var page = window.Window(940 * Sizes.Unit, 770 * Sizes.Unit, out var title);
        title.UpdateKey("ui.journal.title");
        var view = page.Child("Chains").Fill();
        var groups = view.Scroll().Vertical(Sizes.Gap, stretch: true);
        return window.Element.Add(new ItemsJournalPopup
        {
            Header = title,
            Groups = groups.Element.Add(new ListView { Element = ItemsJournalGroupView.TEMPLATE }),
            Scroll = view.Get<ScrollView>(),
        }).SceneObject;
    }
}
