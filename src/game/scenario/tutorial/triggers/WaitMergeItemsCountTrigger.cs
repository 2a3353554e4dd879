/*
 * Starts a tutorial when at least one listed item is on the board, the tutorial key counts as
 * saved and the requirement holds. Initialize makes all three checks, and runs again when a listed
 * item changes or leaves the storage, when a quest is concluded or when the key is saved.
 */
using Core.Items;
using Engine.Assets;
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
    : PieceTriggerModel<WaitMergeItemsCountTrigger>(data, data.ItemReferences, done)
{
    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [EventHandler(QuestEvent.CONCLUDED)]
    public override void Initialize()
    {
        if (IsOnBoard && Checker.Check(Data.Requirement))
        {
            Execute();
        }
    }

    [EventHandler(GameTutorialEvent.KEY_SAVED)]
    private void OnTutorialKeySaved(string value)
    {
        // Other keys can't change what HasKey says, so they need no new look.
        if (value == Data.TutorialKey)
        {
            Initialize();
        }
    }
}
