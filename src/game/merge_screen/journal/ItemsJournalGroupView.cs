/*
 * Shows one merge chain in the journal: its title and an entry for each stage, marked as known or
 * unknown from the player's record. Initialize fills it from the chain's config, and a click
 * passes that config on to the owner.
 */
using Core.UI.Components;
using Game.Merge;
using Game.Merge.Configs;

namespace Game.Journal;

/// <summary>One chain, as far as the player knows it.</summary>
public sealed partial class ItemsJournalGroupView : ListViewComponent<MergeChainConfig>
{
    public const int COLUMN_SIZE = 6;

    /// <summary>The player wants to know where the chain begins.</summary>
    public Action<MergeChainConfig>? MergeGroupClicked { get; set; }

    private LocalizationModule Header { get; init; } = null!;

    private ListView Items { get; init; } = null!;

    private Anchor Anchor { get; init; } = null!;

    private Anchor SearchAnchor { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public override Flow Initialize()
    {
        Header.UpdateKey(Model.Title);
        // Both ids come from the title, so chains with equal titles would share their anchors.
        Anchor.SetId(Model.Title);
        SearchAnchor.SetId($"{Model.Title}_Search");
        var journal = Context.Record.ItemsJournal;
        // Levels count from 1. The flag is false for the first entry of each row of six: indexes
        // 0, 6, 12.
        return Items.Spawn<ItemsJournalItemModel, ItemsJournalItemView>([.. Model.Stages.Select((stage, index) =>
            new ItemsJournalItemModel(index + 1, index % COLUMN_SIZE != 0, journal.Contains(stage.Item), stage.Item))]);
    }

    private void OnGroupClicked() => MergeGroupClicked?.Invoke(Model);
}
