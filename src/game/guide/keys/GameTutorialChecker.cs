/*
 * Answers requirements about tutorials, items, lootboxes and free cells from the profile and the
 * game's managers. Install, run by injection, registers the requirement types, and Check picks the
 * answer by type. A new requirement needs both an arm in Check and its type in Install.
 */
using Core.Items;
using Core.PlayerProfile;
using Game.Merge;
using Game.Requirements;

namespace Game.Tutorial;

/// <summary>Measures how far the player has come in the tutorials, and has what they need.</summary>
[RequirementChecker(autoinstall: false)]
public sealed class GameTutorialChecker : IRequirementChecker
{
    private TutorialProfile TutorialProfile => ProfileManager.Get<TutorialProfile>();

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private LootboxController LootboxController { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>
    /// The comparison binds before the equality, so the count test is matched against Value. With 3
    /// items and an Amount of 5, "at least" is false: the requirement is met if Value is false and
    /// unmet if it is true. A script without a record has a null step, which doesn't equal the
    /// default empty one. Unknown types are unmet.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement switch
    {
        GameTutorialCompleted passed => ProfileManager.Get<GameTutorialRecord>().HasKey(passed.TutorialKey) == passed.Value,
        GameScriptableTutorialCompleted script => TutorialProfile.IsCompleted(script.Reference),
        ItemCountRequirement items => GetAmountItems(items.ItemReference) >= items.Amount == items.Value,
        LootboxCountRequirement lootboxes => LootboxController.Count >= lootboxes.Amount == lootboxes.Value,
        EmptyCellExistRequirement => Context.Record.GetEmptyPosition(default, includeOrigin: false) is not null,
        TutorialScriptActiveRequirement script =>
            TutorialProfile.ScriptsRecord.Find(script.TutorialScriptReference)?.Step == script.Step,
        _ => false,
    };

    public int GetAmountItems(ItemReference item) => ItemManager.Get<ConsumablePack>(item).Amount;

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(
        this,
        typeof(GameTutorialCompleted),
        typeof(GameScriptableTutorialCompleted),
        typeof(ItemCountRequirement),
        typeof(LootboxCountRequirement),
        typeof(EmptyCellExistRequirement),
        typeof(TutorialScriptActiveRequirement));
}
