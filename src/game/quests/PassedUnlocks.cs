using Core.PlayerProfile;
using Engine.Assets;
using Game.Location;
using Game.Profile;

namespace Game.Quests;

/// <summary>Bonus items belong to everybody who is past the quest that unlocks them, whatever their saved game has lost.</summary>
public sealed class PassedUnlocks
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private IQuestProvider QuestProvider { get; set; } = null!;

    [EventHandler(LocationEvent.ENTERED)]
    private void Restore()
    {
        var features = ProfileManager.Get<GameFeaturesRecord>();
        features.BonusItemsUnlocked = features.BonusItemsUnlocked || (QuestProvider.Quests ?? []).Any(quest => HasUnlocked(quest.Reference));
    }

    private bool HasUnlocked(QuestReference quest) =>
        QuestProvider.Profile.IsConcluded(quest)
        && AssetStore.Current.LoadNow<QuestConfig>(quest.Guid) is { } config
        && config.Steps.Any(step => step is UnlockBonusItemsStepConfig);
}
