/*
 * Shows the map and takes the player to another location. Initialize has MapIslands make the items
 * and spawns lines and islands from them. Once the window is shown, PlayAnimations works off the
 * injected AnimQueue one entry at a time; it starts again when a countdown ends or an update is
 * asked for. Taps are judged by the record of the location, not by the look of its icon. Hiding
 * cancels the token, which stops the animation that runs and leaves the rest in the queue.
 */
using Core.UI.Components;
using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Drawing;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Look;
using Game.Map.FinalCountdown;
using Game.Map.MapSelection.Analytics;
using Game.Merge.Configs;
using Game.Merge.UI;

namespace Game.Map.MapSelection;

/// <summary>The sea with its islands: where the player has been, and where to go next.</summary>
public sealed partial class MapSelectionWindow : Window<MapSelectionModel>
{
    private const string COMPLETE_LOC_KEY = "map.expedition.complete";
    private const string NOT_AVAILABLE_LOC_KEY = "map.expedition.notavailable";

    private const string Sea = "ui/map_backdrop";

    private ListView _listView = null!;
    private ListView _linesView = null!;
    private FloatHintText _hintText = null!;
    private IReadOnlyList<LocationIconItem> _icons = [];
    /// <summary>
    /// Lives from Initialize until the window is hidden or destroyed. It is passed by reference
    /// when it is disposed, and PlayAnimations takes null to mean that the map is closed.
    /// </summary>
    private CancellationTokenSource? _cancellationTokenSource;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private MapSelectionTracker Tracker { get; set; } = null!;

    [Inject]
    private MapSelectionAnimQueue AnimQueue { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    protected override async Flow Initialize()
    {
        _cancellationTokenSource = new CancellationTokenSource();
        _icons = new MapIslands(Model, AnimQueue, OnUnknownIslandClick).Create(OnExpeditionIconClick, OnEndIconTimer);
        var lines = _icons.Zip(_icons.Skip(1), static (from, to) => (from, to))
            .Select(static (pair, index) => new ExpeditionLineItem(index, pair.from.Position, pair.to.Position)).ToList();
        await _linesView.Spawn<ExpeditionLineItem, ExpeditionLineView>(lines);
        await _listView.Spawn<LocationIconItem, ExpeditionIconView>(_icons);
    }

    protected override async Flow ShowInitiation()
    {
        // The backdrop is prepared before the base class begins to show the window.
        await Panels.PrepareBackdrop(PictureStore.Get(Sea));
        await base.ShowInitiation();
    }

    protected override async Flow ShowCompletion()
    {
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.HIDE));
        await base.ShowCompletion();
        // Not awaited, because a full queue can take seconds and the tracking and the quest arrow
        // shouldn't wait for it.
        PlayAnimations().SafeForget();
        Tracker.TrackWindowOpenClose(MapSelectionTracker.OPEN_WINDOW_ACTION);
        ShowQuestHint();
    }

    protected override Flow HideCompletion()
    {
        // Undoes the hiding of the HUD in ShowCompletion.
        Dispatcher.Dispatch(new HUDEvent(HUDEvent.SHOW));
        _listView.Clear();
        CancelAndDispose(ref _cancellationTokenSource);
        return base.HideCompletion();
    }

    protected override void OnDestroyed() => CancelAndDispose(ref _cancellationTokenSource);

    private void OnHomeClick()
    {
        // In the meta state the player is at home already, so closing the map is enough.
        if (Model.IsMetaState)
        {
            Hide().SafeForget();
        }
        else
        {
            Model.GoToHome().SafeForget();
        }
    }

    private void OnUnknownIslandClick(string answer) => _hintText.Show(answer).SafeForget();

    private void OnExpeditionIconClick(string id)
    {
        // The player stands here, so there is nowhere to travel.
        if (id == Model.GetCurrentLocation())
        {
            Hide().SafeForget();
            return;
        }

        switch (Model.GetRecord(id).State)
        {
            // Not begun yet, so a passed island may have to be dealt with before the trip.
            case LocationState.INITIAL or LocationState.ACTIVE_NEW:
                ActivateNewLocation(id);
                break;
            case LocationState.ACTIVE_NOT_PASSED or LocationState.ACTIVE_PASSED or LocationState.ACTIVE_ON_END_TIMER:
                Model.GoToExpedition(id).SafeForget();
                break;
            case LocationState.COMPLETE:
                _hintText.Show(COMPLETE_LOC_KEY).SafeForget();
                break;
            // Catches islands in the fog too: they are PENDING_UNLOCK in the record or only on the
            // icon, and a tap on the latter is judged by the record, so it doesn't end here.
            default:
                _hintText.Show(NOT_AVAILABLE_LOC_KEY).SafeForget();
                break;
        }
    }

    // Whoever leaves a finished island for a new one has a last day for it, and is asked first.
    private void ActivateNewLocation(string id)
    {
        // Without a passed island the new one is entered straight away.
        if (Model.GetLocationWithStatus(LocationState.ACTIVE_PASSED) is { } passed)
        {
            if (passed.Config is not MergeExpeditionConfig config)
            {
                throw new InvalidOperationException("Attempt to pass meta location " + passed.ID);
            }

            if (config.IsShowInMapSelection)
            {
                // Nothing changes yet: the new island is entered only if the player agrees in that
                // window.
                Model.OpenFinalCountdown(passed.ID, id);
                return;
            }

            // The map doesn't show this island, so it gets no last day and is completed without a
            // question.
            Model.SetLocationComplete(passed.ID);
        }

        // Marked before the trip, so the location is no longer new when it is entered.
        Model.SetLocationNotPassed(id);
        Model.GoToExpedition(id).SafeForget();
    }

    private void OnEndIconTimer(LocationIconItem icon)
    {
        // The record changes at once, while the icon keeps its old state until the queued
        // animation has played.
        Model.SetLocationComplete(icon.Id);
        AnimQueue.AddToAnimQueue(icon.Id, LocationState.ACTIVE_ON_END_TIMER, LocationState.COMPLETE);
        PlayAnimations().SafeForget();
    }

    /// <summary>
    /// Answers each request for an update, whatever caused it.
    /// </summary>
    [EventHandler(MapSelectionEvent.MAP_SELECTION_UPDATE)]
    private void OnFinalChoseDone() => Refresh().SafeForget();

    private async Flow Refresh()
    {
        // Waits for the animations, or the icons would jump to their new state before the change
        // is seen.
        await PlayAnimations();
        foreach (var view in _listView.ActiveInstances<ExpeditionIconView>())
        {
            // Unknown islands have an empty id and no record to read.
            if (view.Model.Id.Length > 0)
            {
                var record = Model.GetRecord(view.Model.Id);
                (view.Model.State, view.Model.EndTime) = (record.State, record.EndTime);
                view.Refresh();
            }
        }
    }

    private async Flow PlayAnimations()
    {
        // The source is read anew each round, so the loop ends as soon as the map is closed, even
        // with entries left.
        while (!AnimQueue.IsEmpty && _cancellationTokenSource is { } source)
        {
            try
            {
                await Play(AnimQueue.GetNext(), source.Token);
            }
            catch (OperationCanceledException)
            {
                // The map was closed; what is left is shown the next time.
            }
        }
    }

    private async Flow Play(MapSelectionAnimData animation, CancellationToken token)
    {
        var views = _listView.ActiveInstances<ExpeditionIconView>();
        var index = views.FindIndex(view => view.Model.Id == animation.LocationId);
        // The location isn't on the map, so its entry is dropped without being shown.
        if (index < 0)
        {
            return;
        }

        if (animation.ToStatus == LocationState.COMPLETE)
        {
            await views[index].Complete(token);
        }
        else if (animation.ToStatus == LocationState.ACTIVE_NEW)
        {
            if (index > 0)
            {
                await _linesView.ActiveInstances<ExpeditionLineView>()[index - 1].Go(token);
            }

            // Set after the line and before the fog lifts. If the map is closed while the line is
            // drawn, the island still counts as unseen, and MapIslands queues it again next time.
            Model.GetRecord(animation.LocationId).IsSeenOnMap = true;
            await views[index].Open(token);
        }
    }

    private void ShowQuestHint()
    {
        if (!Model.ShowLocationCompleteQuestHint)
        {
            return;
        }

        // The hinted island may be missing from the map; then there is nothing to point at and an
        // error is logged.
        if (_icons.FirstOrDefault(icon => icon.Id == Model.HintedLocation) is { } target)
        {
            // The id has to match the one that ExpeditionIconView gives its top anchor.
            AdvisorController.ShowMarker(new UIArrowModel(this, "Top_" + target.Id, 0, duration: 3, hard: false, infinite: false));
        }
        else
        {
            Log.Error("[MapSelectionWindow] Can't find target location");
        }
    }
}
