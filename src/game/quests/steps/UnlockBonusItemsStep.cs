/*
 * Sets the BonusItemsUnlocked flag in the player's GameFeaturesRecord and completes at once.
 */
using Core.PlayerProfile;
using Game.Profile;

namespace Game.Quests;

public sealed class UnlockBonusItemsStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(UnlockBonusItemsStepModel);
}

/// <summary>From now on merges give bonus items.</summary>
public sealed class UnlockBonusItemsStepModel(UnlockBonusItemsStepConfig config, QuestStepRecord record)
    : QuestStepModel<UnlockBonusItemsStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    public override Flow Execute(CancellationToken cancellation)
    {
        // Only ever set to true here, so running the step again on a profile that has it changes
        // nothing.
        ProfileManager.Get<GameFeaturesRecord>().BonusItemsUnlocked = true;
        return Flow.Completed;
    }
}
