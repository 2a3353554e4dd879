using Core.Items;
using Engine.Assets;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Module.Tutorial.Triggers;
using Game.Quests;
using Game.Requirements;

namespace Game.Tutorial.Triggers;

/// <summary>When one of several items lies on the board and a requirement holds, such as one about their number.</summary>
public sealed class WaitMergeItemsCountTrigger : BoardTrigger
{
    [Needed]
    private readonly List<ItemReference> _itemReferences = [];
    private readonly IRequirement? _requirement;

    public IReadOnlyList<ItemReference> ItemReferences => _itemReferences;

    public IRequirement? Requirement => _requirement;

    public override Type ModelType => typeof(WaitMergeItemsCountModel);
}

public sealed class WaitMergeItemsCountModel(WaitMergeItemsCountTrigger data, Action done)
    : BoardTriggerModel<WaitMergeItemsCountTrigger>(data, done)
{
    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [EventHandler(QuestEvent.CONCLUDED)]
    public override void Initialize()
    {
        if (Data.ItemReferences.Any(MergeBoardManager.HasItemReference) && Checker.Check(Data.Requirement) && HasKey)
        {
            Execute();
        }
    }

    [EventHandler(MergeItemEvent.EXTRACTED_FROM_STORAGE)]
    [EventHandler(MergeItemEvent.SLICED)]
    [EventHandler(MergeItemEvent.MERGED)]
    [EventHandler(MergeItemEvent.UNLOCKED)]
    private void OnItemUpdated(MergeItemRecord? item)
    {
        if (item is not null && Data.ItemReferences.Contains(item.Reference))
        {
            Initialize();
        }
    }

    [EventHandler(GameTutorialEvent.KEY_SAVED)]
    private void OnTutorialKeySaved(string value)
    {
        if (value == Data.TutorialKey)
        {
            Initialize();
        }
    }
}
