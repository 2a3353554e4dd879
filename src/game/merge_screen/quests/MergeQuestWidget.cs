/*
 * Keeps a quest's card in step with its task until it leaves. Initialize fills icon, anchors and
 * rewards and runs ShowGoals, which takes the goals from MergeQuestGoals and sets the state that
 * IsReady reads. Item changes reach Follow, which has the runner call ShowGoals again a frame
 * later. ShowQuestCompletion starts the leaving, which switches the card off and then reports by
 * event that the quests have changed. The card is registered as a processor on injection and
 * removed when destroyed.
 */
using Core.Common;
using Core.Common.Animations;
using Core.Items;
using Core.UI.Components;
using Core.UI.StateView;
using Engine.Motion;
using Engine.Ui;
using Game.Merge.Events;
using Game.Quests;
using Game.Quests.UI;
using Game.Search;
using Game.UI;

namespace Game.Merge.UI;

/// <summary>The card of a quest beside the board: what it still needs, how much of that the player has, and the reward.</summary>
public sealed partial class MergeQuestWidget
    : ListViewComponent<IQuestTaskModel>, IQuestTooltipSource, IQuestWidgetProcessor, IEventListener
{
    public const string StateCompleted = "Completed";
    public const string StateReady = "Ready";
    public const string StateIncomplete = "Incomplete";
    public const string AnchorPrefixCenter = "_Center";

    private readonly PendingUpdateRunner _runner = new();
    private IReadOnlyList<MergeQuestGoalItemModel> _goals = [];
    private Image _icon = null!;
    private QuestIdLabel _name = null!;
    private ListView _requirementsList = null!;
    private ListView _rewardsList = null!;
    private StateViewContainer _stateViewContainer = null!;
    private Anchor _anchor = null!;
    private Anchor _rewardAnchor = null!;
    private Anchor _anchorCenter = null!;
    [Awaits(DestroyedEvent)]
    private AnimatorAsyncProxy _animatorAsyncProxy = null!;
    /// <summary>
    /// Set only while the card is leaving; IsAnimating and AnimationTask both depend on it.
    /// </summary>
    private FlowSource? _animation;
    /// <summary>
    /// Its token ends the wait for the animation when the card is disabled.
    /// </summary>
    private CancellationTokenSource? _animationEnd;

    public bool IsListenerActive => IsActiveAndEnabled;

    public bool IsListenerKilled => IsDestroyed;

    /// <summary>Whether there is enough of everything.</summary>
    public bool IsReady => _stateViewContainer.State == StateReady;

    /// <summary>Whether it is taking its leave.</summary>
    public bool IsAnimating => _animation is not null;

    /// <summary>
    /// Already complete when nothing plays, so it can be awaited without asking IsAnimating first.
    /// </summary>
    public Flow AnimationTask => _animation?.Flow ?? Flow.Completed;

    string IQuestTooltipSource.Anchor => Model!.Reference.Guid;

    IQuestTaskModel IQuestTooltipSource.Model => Model!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject(Optional = true)]
    private ISearchTracker? SearchTracker { get; set; }

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private MergeQuestGoals Goals { get; set; } = null!;

    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    public override async Flow Initialize()
    {
        var (task, quest) = (Model!, Model!.Reference);
        _icon.Picture = task.Config.Icon;
        _anchor.SetId(quest.AssetName);
        _rewardAnchor.SetId(QuestAnchors.Marker(quest));
        _anchorCenter.SetId(quest.AssetName + AnchorPrefixCenter);
        _name.SetQuest(quest);
        await Flow.WhenAll(
            _rewardsList.Spawn<IPack, ListItemPackView>(task.Config.Rewards),
            _runner.RunAsync(ShowGoals));
    }

    public Flow ShowQuestActivation(QuestModel quest) => Flow.Completed;

    /// <summary>
    /// Returns without waiting for the animation; its end is known through AnimationTask.
    /// </summary>
    public Flow ShowQuestCompletion(QuestModel quest)
    {
        if (CanShowCompletion(quest))
        {
            AnimateCompleteQuest().SafeForget();
        }

        return Flow.Completed;
    }

    /// <summary>
    /// The task must be the very same object, not just an equal one. Without a merge screen the
    /// pattern fails, as it does while the screen is hiding.
    /// </summary>
    public bool CanShowCompletion(QuestModel quest) =>
        IsActiveAndEnabled && ReferenceEquals(quest.Task, Model) && MergeContext.MergeScreen is { IsHideInProgress: false };

    public Flow ShowQuestTooltip(string questName) => Flow.Completed;

    public override string ToString() => $"[MergeQuestWidget({Model?.Reference.AssetName})]";

    protected override void OnDisable()
    {
        _runner.Terminate();
        CancelAndDispose(ref _animationEnd);
    }

    protected override void OnDestroy()
    {
        _runner.Dispose();
        // The controller is null if the card is destroyed before injection.
        QuestWidgetController?.RemoveProcessor(this);
    }

    [Inject]
    private void Register() => QuestWidgetController.AddProcessor(this);

    private async Flow ShowGoals()
    {
        _goals = Goals.Get(Model!);
        // All is true for an empty list, hence the check of the count: a task without goals is
        // ready only through its record. A goal at 0 of 0 counts as met.
        var isReady = _goals.Count > 0 && _goals.All(goal => goal.Current >= goal.Total);
        _stateViewContainer.State = isReady || Model!.Record.Complete ? StateReady : StateIncomplete;
        await SpawnGoals();
    }

    private Flow SpawnGoals() => _requirementsList.Spawn<MergeQuestGoalItemModel, MergeQuestGoalItemView>(_goals);

    [EventHandler(ItemEvent.CHANGE)]
    private void Follow(ItemReference item)
    {
        // Items that the card doesn't ask for cause no refresh. While it leaves, the raised counts
        // must stay as they are.
        if (!IsAnimating && _goals.Any(goal => goal.Item.Equals(item)))
        {
            _runner.Run(Refresh);
        }
    }

    // The task may count only after the card has heard of the change.
    private async Flow Refresh(CancellationToken token)
    {
        await Flow.NextFrame(token);
        await ShowGoals();
    }

    /// <summary>Shows where the quest goes on.</summary>
    internal void OnClick()
    {
        // Taps on a goal also end here if the card is ready or there is no information to show for
        // the item.
        if (UITutorialLocker.Check())
        {
            return;
        }

        // A complete task leads back from the board. Otherwise only a task that can be searched
        // for reacts, and the tap does nothing for the rest.
        if (Model!.Record.Complete)
        {
            // Nothing is left to look for: people tell the rest on the map.
            MergeContext.MergeScreen?.OnBackButton();
        }
        else if (Model is IQuestObjectiveSearch search)
        {
            SearchTracker?.TrackSearch(SearchKind.Quest, Model.Reference.AssetName, SearchSource.MERGE_QUEST_WIDGET);
            search.Search();
        }
    }

    /// <summary>The card leaves. Others then move up, unless the player has closed the board meanwhile.</summary>
    private async Flow AnimateCompleteQuest()
    {
        // The local variable keeps this run's source, so the finally can still complete it after
        // clearing the field.
        var animation = _animation = new FlowSource();
        _animationEnd ??= new CancellationTokenSource();
        try
        {
            _stateViewContainer.State = StateCompleted;
            // Raises each count to its total, so that every goal shows its check while the card
            // leaves: 1 of 3 becomes 3 of 3, and 5 of 3 stays.
            _goals = [.. _goals.Select(goal => goal with { Current = Math.Max(goal.Current, goal.Total) })];
            await SpawnGoals();
            await _animatorAsyncProxy.SetTrigger(DestroyTrigger, DestroyedEvent, _animationEnd.Token);
            SceneObject.SetActive(false);
        }
        finally
        {
            // Runs after a cancelled wait too, so whoever awaits AnimationTask isn't left hanging.
            // The field is cleared first, so those who wake find IsAnimating already false.
            _animation = null;
            animation.TrySetResult();
        }

        // An exception, such as one from a cancelled wait, passes through the finally and skips
        // this event.
        Dispatcher.Dispatch(new MergeQuestWidgetEvent(MergeQuestWidgetEvent.QUESTS_CHANGED));
    }
}
