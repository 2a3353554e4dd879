/*
 * Is done when the record of another location says it is finished. IsDone asks LocationManager
 * afresh, so the task keeps no progress of its own, and the events handled by OnChange merely
 * prompt a Check. Search starts a timed hint and shows an arrow marker for the same duration.
 */
using Core.GameState;
using Engine.Assets;
using Engine.Drawing;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Map.MapSelection;

namespace Game.Quests.Tasks;

/// <summary>Another place is to be finished.</summary>
public sealed class LocationCompleteTaskConfig : QuestTaskConfig
{
    [Needed]
    private readonly string _location = "";

    public string Location => _location;

    public override Type ModelType => typeof(LocationCompleteTaskModel);
}

public sealed class LocationCompleteTaskModel(QuestReference reference, LocationCompleteTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<LocationCompleteTaskConfig, QuestTaskRecord>(reference, config, record),
        IQuestObjectiveLocation, IQuestObjectiveSearch, IWorldMapHint
{
    private const float HintDuration = 3;

    /// <summary>
    /// Nothing has to switch the hint off, as HintIsActive compares this with the clock. A Search
    /// at time 10 sets 13, so the hint holds at 12.9 and is over at 13; another Search at 12 moves
    /// the end to 15.
    /// </summary>
    private double _hintEnd;

    public string LocationId => Config.Location;

    public Picture? Icon => Config.Icon;

    public bool HintIsActive => Clock.Current.Time < _hintEnd;

    protected override bool IsDone => LocationManager.Get(Config.Location).Record.IsFinished;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    public void Search()
    {
        _hintEnd = Clock.Current.Time + HintDuration;
        AdvisorController.ShowMarker(new UIArrowModel(this, "MapButton_Top", rotation: 0, HintDuration, hard: false, infinite: false));
    }

    [EventHandler(LocationEvent.COMPLETE)]
    [EventHandler(GameStateEvent.CHANGED)]
    private void OnChange() => Check();
}
