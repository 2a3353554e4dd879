/*
 * Stands between the map and the managers. It answers which islands there are, how they stand and
 * where a quest leads, and it passes changes on to LocationManager; it keeps no copies, so each
 * answer is read anew. MapIslands uses it to lay out the map, and the window to act on taps. Both
 * ways of travelling send their events first, then set the destination, then enter the new state.
 */
using Core.GameState;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Engine.Drawing;
using Game.Core;
using Game.Location;
using Game.Map.FinalCountdown;
using Game.Merge.Configs;
using Game.Merge.Extensions;
using Game.Meta;
using Game.Quests;
using Game.Tutorial;
using Game.UI;
using Game.UI.Queue;

namespace Game.Map.MapSelection;

/// <summary>Knows the islands and the ways between them.</summary>
public sealed class MapSelectionModel() : WindowModel(MapSelectionWindow.Address)
{
    private const float Patience = 1;

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private QueueWindowManager QueueWindowManager { get; set; } = null!;

    public bool IsMetaState => StateManager.State is MetaState;

    /// <summary>Whether the player has come so far that there is somewhere to go.</summary>
    public bool IsCompletedHardTutorial => HasKey(GameTutorialCommonMarks.M001MLQuest07Map);

    /// <summary>Whether an arrow is to show the island that the first quest overseas is about.</summary>
    public bool ShowLocationCompleteQuestHint => Hint is { HintIsActive: true };

    public string? HintedLocation => Hint?.LocationId;

    /// <summary>
    /// The first open quest with a hint decides where the arrow goes. GetQuestIcon looks through
    /// all hints instead, so several islands can carry a card.
    /// </summary>
    private IWorldMapHint? Hint => Hints.FirstOrDefault();

    /// <summary>
    /// Leaves out completed quests, hidden tasks and quests without a task, then keeps the tasks
    /// that can point to an island. It runs again on each use.
    /// </summary>
    private IEnumerable<IWorldMapHint> Hints => QuestManager.Quests
        .Where(quest => !quest.IsCompleted && quest.Task is { Config.Hidden: false })
        .Select(quest => quest.Task)
        .OfType<IWorldMapHint>();

    /// <summary>What the quest shows on its card that leads to an island, if there is one.</summary>
    public Picture? GetQuestIcon(string id) => Hints.FirstOrDefault(hint => hint.LocationId == id)?.Icon;

    /// <summary>
    /// Needs a current location; without one this throws.
    /// </summary>
    public string GetCurrentLocation() => Context.LocationModel!.ID;

    /// <summary>
    /// The first config is left out before the filter for the sea map. The order is kept, and
    /// MapIslands relies on it for places and for what opens next.
    /// </summary>
    public IReadOnlyList<MergeExpeditionConfig> GetLocationConfigs() => [.. LocationManager.Configs.Skip(1).OnSeaMap()];

    /// <summary>
    /// The window writes IsSeenOnMap through the record it gets here.
    /// </summary>
    public LocationRecord GetRecord(string id) => LocationManager.Get(id).Record;

    /// <summary>
    /// Null when no location has this state.
    /// </summary>
    public ILocationModel? GetLocationWithStatus(string state) => LocationManager.GetByState(state);

    public void SetLocationOpen(string id) => LocationManager.Unlock(id);

    public void SetLocationComplete(string id) => LocationManager.CompleteLocation(id);

    public void SetLocationNotPassed(string id) => LocationManager.SetLocationAsNotPassed(id);

    public Flow GoToHome()
    {
        // Going home also completes a tutorial step, but only while its mark is missing, so later
        // trips don't report it again.
        if (!HasKey(GameTutorialCommonMarks.P001PEQuest012T01))
        {
            Dispatcher.Dispatch(new GameTutorialEvent(GameTutorialEvent.COMPLETED_STEP, GameTutorialCommonMarks.P001PEQuest012T01));
        }

        Dispatcher.Dispatch(new MapSelectionEvent(MapSelectionEvent.GO_TO, MapSelectionEvent.Home));
        LocationManager.SetDestination(MetaState.HOME);
        return StateManager.Enter<MetaState, JumpScreenTransition>();
    }

    /// <summary>
    /// Doesn't change the state of the location. A new one has to be marked as not passed first, as
    /// ActivateNewLocation does.
    /// </summary>
    public Flow GoToExpedition(string id)
    {
        Dispatcher.Dispatch(new MapSelectionEvent(MapSelectionEvent.GO_TO, id));
        LocationManager.SetDestination(id);
        return StateManager.Enter<CoreState, JumpScreenTransition>(LocationManager.Get(id));
    }

    /// <summary>
    /// Only queues the question and returns; what follows from the answer happens in
    /// FinalCountdownModel.
    /// </summary>
    public void OpenFinalCountdown(string passedId, string nextId) =>
        QueueWindowManager.Show(new FinalCountdownModel(passedId, nextId), Patience);

    private bool HasKey(string key) => ProfileManager.Get<GameTutorialRecord>().HasKey(key);
}
