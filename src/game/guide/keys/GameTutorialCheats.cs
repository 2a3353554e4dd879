/*
 * Adds a cheat button that marks some tutorial keys as passed and tells listeners to activate some
 * HUD buttons. The keys go into the saved record, while the buttons are reached by events.
 */
using Core.Admin.Cheat;
using Core.PlayerProfile;

namespace Game.Tutorial;

/// <summary>Lets developers use the buttons of the HUD before a tutorial has shown them.</summary>
public sealed class GameTutorialCheats : ICheatProvider
{
    private static readonly string[] s_keys =
        [GameTutorialCommonMarks.P001PEQuest02, GameTutorialCommonMarks.P001PEQuest010T01, GameTutorialCommonMarks.P001PEQuest012T01];

    private static readonly string[] s_buttons = ["HUD MergeButton", "JournalButton", "MapButton"];

    public IEnumerable<CheatList> Cheats => [new("Scenario", new CheatItem.Button("Unlock Buttons", UnlockButtons))];

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    private void UnlockButtons()
    {
        // Keys come before the events, so that a listener that looks into the record finds them
        // there. Pressing again adds no key twice but sends the events again.
        foreach (var key in s_keys)
        {
            ProfileManager.Get<GameTutorialRecord>().AddKey(key);
        }

        foreach (var button in s_buttons)
        {
            Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, button));
        }
    }
}
