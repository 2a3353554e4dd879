using Core.Admin.Cheat;
using Core.PlayerProfile;
using Game.Profile;

namespace Game.Cheats;

/// <summary>Switches what the story unlocks.</summary>
public sealed class GameFeaturesCheatProvider : ICheatProvider
{
    public IEnumerable<CheatList> Cheats =>
        [new CheatList("Game Features", new CheatItem.Checkbox("Bonus Items Enabled", Features.BonusItemsUnlocked, EnableBonusItems))];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    private GameFeaturesRecord Features => ProfileManager.Get<GameFeaturesRecord>();

    private bool EnableBonusItems(bool isEnabled)
    {
        Features.BonusItemsUnlocked = isEnabled;
        return Features.BonusItemsUnlocked;
    }
}
