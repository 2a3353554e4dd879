using Engine.Assets;
using Game.Location;
using Game.Quests;

namespace Game.Expedition.Quests;

public sealed class LocationUnlockStepConfig : QuestStepConfig
{
    [Needed]
    private readonly string _location = "";

    public string Location => _location;

    public override Type ModelType => typeof(LocationUnlockStepModel);
}

/// <summary>The player may travel to another place.</summary>
public sealed class LocationUnlockStepModel(LocationUnlockStepConfig config, QuestStepRecord record)
    : QuestStepModel<LocationUnlockStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    public override Flow Execute(CancellationToken cancellation)
    {
        // The player may have found the way already, and have come far there.
        if (LocationManager.Get(Config.Location).Record.State == LocationState.PENDING_UNLOCK)
        {
            LocationManager.Unlock(Config.Location);
        }

        return Flow.Completed;
    }
}
