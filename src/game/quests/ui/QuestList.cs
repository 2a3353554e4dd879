/*
 * Keeps the quest cards in step with QuestManager and passes new and finished quests on to be
 * highlighted. Spawn is the centre: it gathers the open quests and the finished ones in
 * _highlights into _models, then has the ListView show them. A highlight is asked for after Spawn,
 * because it needs the quest's widget to be there.
 */
using Core.Audio;
using Core.UI;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;
using Game.Audio;
using Game.Expedition.Features;
using Game.Location;
using Game.UI;

namespace Game.Quests.UI;

/// <summary>The player's quests along the edge of the HUD. It shows new and finished ones, one after the other.</summary>
public sealed partial class QuestList : UIModule, IQuestWidgetProcessor
{
    /// <summary>
    /// What the latest Spawn listed. A new quest waiting for its highlight is passed over once it
    /// has gone from here.
    /// </summary>
    private readonly List<IQuestTaskModel> _models = [];
    private ListView _content = null!;
    private ScrollRectHelper _scrollPanelHelper = null!;
    private CancellationToken _cancellationToken;

    // Rebuilding takes some frames; what was asked for last counts.
    private int _spawn;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private IAudioManager AudioManager { get; set; } = null!;

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject]
    private IHudController HudController { get; set; } = null!;

    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private ChestRewardManager Chests { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    private bool IsVisible => IsActiveAndEnabled && HudController.IsHudVisible;

    public override Flow Initialize(IUIModuleInjection injection)
    {
        // Has to be set before Spawn, which gives up or stops waiting by this token.
        _cancellationToken = Context.CancellationTokenSource!.Token;
        return Spawn();
    }

    public async Flow ShowQuestActivation(QuestModel quest)
    {
        if (IsVisible && quest.Task is { } task)
        {
            await Spawn();
            RequestHighlight(task, complete: false);
        }
    }

    public async Flow ShowQuestCompletion(QuestModel quest)
    {
        var task = quest.Task!;
        // Must come before Spawn: a completed quest fails the filter there and keeps its card only
        // through _highlights.
        _highlights.Add(task);
        if (CanShowCompletion(quest))
        {
            await Spawn();
            // Once queued, the highlight itself sees to LeaveWhenPaid, so the call below is for
            // quests that were not queued.
            if (RequestHighlight(task, complete: true))
            {
                return;
            }
        }

        // Its card beside the board shows it. What it gives may come only after a talk, and then flies from here.
        LeaveWhenPaid(task).SafeForget();
    }

    // It may be about a chest that the player has just got, and wants to look into first.
    public bool CanShowCompletion(QuestModel quest) => CanPresent(complete: true) && !Chests.IsAwaited;

    public Flow ShowQuestTooltip(string questName)
    {
        if (IsVisible && _content.ActiveInstances<QuestWidget>().Find(widget => widget.Model?.Config.Name == questName) is { } widget)
        {
            Explain(widget);
        }

        return Flow.Completed;
    }

    protected override void OnDestroy() => QuestWidgetController?.RemoveProcessor(this);

    [Inject]
    private void Register() => QuestWidgetController.AddProcessor(this);

    [EventHandler(QuestEventSignal.UPDATE)]
    private void OnQuestUpdate() => Spawn().SafeForget();

    private async Flow Spawn()
    {
        if (_cancellationToken.IsCancellationRequested)
        {
            return;
        }

        _models.Clear();
        // Union lists a task once even if both sources have it. A finished quest that QuestManager
        // no longer knows has a null type and sorts to the front.
        _models.AddRange(QuestManager.Quests
            .Where(quest => quest is { IsCompleted: false, Task.Config.Hidden: false })
            .Select(quest => quest.Task!)
            .Union(_highlights)
            .OrderBy(task => QuestManager.GetQuest(task.Reference)?.Type)
            .ThenBy(task => task.Config.Priority));

        var spawn = ++_spawn;
        // The list is copied, as another Spawn may clear _models during the wait. If a second one
        // starts meanwhile, _spawn goes from 1 to 2, and the first, holding 1, leaves the height
        // to the second.
        await _content.Spawn<IQuestTaskModel, QuestWidget>([.. _models]).AttachToken(_cancellationToken);
        if (spawn == _spawn)
        {
            FitHeight(_models.Count);
        }
    }
}
