/*
 * Describes a demand on the player's level and checks it against PlayerController's record, the
 * checker registering itself for this type in Install.
 */
using Game.Requirements;

namespace Game.Profile;

/// <summary>Asks for a level, or for less than it.</summary>
public sealed class RequirementLevelReached : Requirement<bool>, IRequirementMessage
{
    private readonly int _level;

    public int Level => _level;

    public string Message => $"meta.upgrade.notavailable.lv.hint:{_level}";
}

[RequirementChecker(autoinstall: false)]
public sealed class PlayerProfileChecker : IRequirementChecker
{
    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    public int CurrentLevel => PlayerController.PlayerRecord.Level;

    /// <summary>
    /// The &gt;= binds before the ==: for level 5, Value true asks for 5 or more, Value false for 4
    /// or less. Another type of requirement gives false.
    /// </summary>
    public bool Check(IRequirement requirement) =>
        requirement is RequirementLevelReached reached && CurrentLevel >= reached.Level == reached.Value;

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(this, typeof(RequirementLevelReached));
}
