/*
 * Starts tutorials from moments on the merge board. Each trigger holds the settings and names in
 * ModelType the model that listens for its moment; the model ends by calling Execute, which stops
 * the listening and invokes the callback once. The model that waits for an item looks at the board
 * in Initialize and again when an event names that item, while the one for the opened board reacts
 * to the event alone.
 */
using Core.Items;
using Core.PlayerProfile;
using Engine.Assets;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Requirements;
using Game.Tutorial;

namespace Game.Module.Tutorial.Triggers;

/// <summary>A moment on the merge board, which only counts once a tutorial key is saved, if it names one.</summary>
public abstract class BoardTrigger : TutorialTrigger
{
    private readonly string _tutorialKey = "";

    public string TutorialKey => _tutorialKey;
}

/// <summary>When an item lies on the board.</summary>
public sealed class WaitMergeItemsTrigger : BoardTrigger
{
    [Needed]
    private readonly ItemReference _itemReference = null!;

    public ItemReference ItemReference => _itemReference;

    public override Type ModelType => typeof(WaitMergeItemsModel);
}

/// <summary>When the player opens the board.</summary>
public sealed class OpenMergeScreenTrigger : BoardTrigger
{
    private readonly IRequirement? _requirement;

    public IRequirement? Requirement => _requirement;

    public override Type ModelType => typeof(OpenMergeScreenModel);
}

public abstract class BoardTriggerModel<TTrigger>(TTrigger data, Action done) : TutorialTriggerModel<TTrigger>(data, done)
    where TTrigger : BoardTrigger
{
    /// <summary>
    /// An empty key counts as saved, so a trigger without one isn't held back. Otherwise the
    /// player's tutorial record is asked anew on each call.
    /// </summary>
    protected bool HasKey =>
        Data.TutorialKey.Length == 0 || ProfileManager.Get<GameTutorialRecord>().HasKey(Data.TutorialKey);

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;
}

/// <summary>Looks again whenever one of some items may have come onto the board.</summary>
public abstract class PieceTriggerModel<TTrigger>(TTrigger data, IReadOnlyList<ItemReference> items, Action done)
    : BoardTriggerModel<TTrigger>(data, done)
    where TTrigger : BoardTrigger
{
    /// <summary>
    /// One of the items is enough; an empty list gives false.
    /// </summary>
    protected bool IsOnBoard => HasKey && items.Any(MergeBoardManager.HasItemReference);

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        if (items.Contains(item))
        {
            // Initialize serves as the recheck here, so an override must bear repeated calls and
            // fire only if its conditions hold at that moment.
            Initialize();
        }
    }

    // What was in a storage was the player's before.
    [EventHandler(MergeItemEvent.EXTRACTED_FROM_STORAGE)]
    private void OnItemExtracted(MergeItemRecord item) => OnItemChange(item.Reference);
}

public sealed class WaitMergeItemsModel(WaitMergeItemsTrigger data, Action done)
    : PieceTriggerModel<WaitMergeItemsTrigger>(data, [data.ItemReference], done)
{
    public override void Initialize()
    {
        if (IsOnBoard)
        {
            Execute();
        }
    }
}

public sealed class OpenMergeScreenModel(OpenMergeScreenTrigger data, Action done)
    : BoardTriggerModel<OpenMergeScreenTrigger>(data, done)
{
    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [EventHandler(MergeScreenEvent.SHOWN)]
    private void OnShown()
    {
        // If the key or the requirement is missing now, the model goes on listening, and the next
        // showing asks again.
        if (HasKey && Checker.Check(Data.Requirement))
        {
            Execute();
        }
    }
}
