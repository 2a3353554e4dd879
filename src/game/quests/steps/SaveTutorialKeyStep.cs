/*
 * Stores a tutorial key from the config in the player's GameTutorialRecord and announces it with
 * an event, all within one call and without waiting.
 */
using Core.PlayerProfile;
using Engine.Assets;
using Game.Quests;
using Game.Tutorial;

namespace Game.Expedition.Quests;

public sealed class SaveTutorialKeyStepConfig : QuestStepConfig
{
    [Needed]
    private readonly string _tutorialKey = "";

    public string TutorialKey => _tutorialKey;

    public override Type ModelType => typeof(SaveTutorialKeyStepModel);
}

/// <summary>Remembers that the player has come this far, for tutorials and other quests.</summary>
public sealed class SaveTutorialKeyStepModel(SaveTutorialKeyStepConfig config, QuestStepRecord record)
    : QuestStepModel<SaveTutorialKeyStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    public override Flow Execute(CancellationToken cancellation)
    {
        // The key goes in before the event goes out, so that a listener who looks into the record
        // on KEY_SAVED finds it there.
        ProfileManager.Get<GameTutorialRecord>().AddKey(Config.TutorialKey);
        Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.KEY_SAVED, Config.TutorialKey));
        return Flow.Completed;
    }
}
