/*
 * Answers a requirement about a tutorial key from the player's saved GameTutorialRecord, once
 * Install has signed the checker up for that requirement type.
 */
using Core.PlayerProfile;
using Game.Requirements;

namespace Game.Tutorial;

/// <summary>Asks whether the player has passed a moment of the tutorials.</summary>
public sealed class GameTutorialCompleted : Requirement<bool>
{
    private readonly string _tutorialKey = "";

    public string TutorialKey => _tutorialKey;
}

[RequirementChecker(autoinstall: false)]
public sealed class GameTutorialChecker : IRequirementChecker
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    /// <summary>
    /// Compares the key's presence with Value, so a requirement with Value false holds while the
    /// key is missing. Another type of requirement gives false.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement is GameTutorialCompleted completed
        && ProfileManager.Get<GameTutorialRecord>().HasKey(completed.TutorialKey) == completed.Value;

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(this, typeof(GameTutorialCompleted));
}
