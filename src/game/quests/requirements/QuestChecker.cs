/*
 * Answers the three quest requirements by comparing what QuestManager says of the referenced quest
 * with the Value asked for, and registers itself for those types on injection.
 */
using Game.Requirements;

namespace Game.Quests;

[RequirementChecker(autoinstall: false)]
public sealed class QuestChecker : IRequirementChecker
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    /// <summary>
    /// With Value false the test turns round: a quest not yet concluded gives false == false, so
    /// the requirement is met.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement switch
    {
        RequirementQuestInitiated initiated => QuestManager.IsQuestAsked(initiated.Reference) == initiated.Value,
        RequirementQuestActivated activated => QuestManager.IsQuestActivated(activated.Reference) == activated.Value,
        RequirementQuestConcluded concluded => QuestManager.IsQuestConcluded(concluded.Reference) == concluded.Value,
        _ => false,
    };

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(
        this, typeof(RequirementQuestActivated), typeof(RequirementQuestInitiated), typeof(RequirementQuestConcluded));
}
