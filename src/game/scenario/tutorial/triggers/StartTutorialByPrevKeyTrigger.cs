/*
 * Starts a tutorial once a given key of another one is reached. Initialize finds a key that is
 * already in the player's record, and the event handler catches one that is announced later.
 */
using Core.PlayerProfile;
using Engine.Assets;
using Game.Tutorial;

namespace Game.Module.Tutorial.Triggers;

/// <summary>When the player has passed a moment of another tutorial.</summary>
public sealed class StartTutorialByPrevKeyTrigger : TutorialTrigger
{
    [Needed]
    private readonly string _tutorialKey = "";

    public string TutorialKey => _tutorialKey;

    public override Type ModelType => typeof(StartTutorialByPrevKeyModel);
}

public sealed class StartTutorialByPrevKeyModel(StartTutorialByPrevKeyTrigger data, Action done)
    : TutorialTriggerModel<StartTutorialByPrevKeyTrigger>(data, done)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    public override void Initialize()
    {
        if (ProfileManager.Get<GameTutorialRecord>().HasKey(Data.TutorialKey))
        {
            Execute();
        }
    }

    [EventHandler(GameTutorialEvent.KEY_SAVED)]
    [EventHandler(GameTutorialEvent.CHECK_TRIGGER)]
    private void OnCheck(string value)
    {
        // The event's value is enough: the record isn't asked, so CHECK_TRIGGER with this key
        // fires whether or not it is saved.
        if (value == Data.TutorialKey)
        {
            Execute();
        }
    }
}
