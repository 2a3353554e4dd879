/*
 * Fills the card of a chain from its config and the player's journal: title, anchor ids and one
 * ItemsJournalItemView per stage. A click on the search button is passed on with the chain through
 * MergeGroupClicked.
 */
using Core.UI.Components;
using Game.Merge;
using Game.Merge.Configs;

namespace Game.Journal;

/// <summary>One chain, as far as the player knows it.</summary>
public sealed partial class ItemsJournalGroupView : ListViewComponent<MergeChainConfig>
{
    /// <summary>
    /// The grid and the arrow rule in Initialize share this number, so that arrows and rows agree.
    /// </summary>
    public const int COLUMN_SIZE = 6;
    private LocalizationModule _header = null!;
    private ListView _items = null!;
    private Anchor _anchor = null!;
    private Anchor _searchAnchor = null!;

    /// <summary>The player wants to know where the chain begins.</summary>
    public Action<MergeChainConfig>? MergeGroupClicked { get; set; }

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public override Flow Initialize()
    {
        _header.UpdateKey(Model.Title);
        _anchor.SetId(Model.Title);
        _searchAnchor.SetId($"{Model.Title}_Search");
        var journal = Context.Record.ItemsJournal;
        // Index 5 becomes number 6 with an arrow; index 6 becomes number 7 and starts a row, so it
        // has none.
        return _items.Spawn<ItemsJournalItemModel, ItemsJournalItemView>([.. Model.Stages.Select((stage, index) =>
            new ItemsJournalItemModel(index + 1, index % COLUMN_SIZE != 0, journal.Contains(stage.Item), stage.Item))]);
    }

    private void OnGroupClicked() => MergeGroupClicked?.Invoke(Model);
}
