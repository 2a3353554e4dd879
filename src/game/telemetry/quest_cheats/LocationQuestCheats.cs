using Core.Admin;
using Core.Common.Components;
using Core.Items;
using Core.UI.Components.Window;
using Core.UI.ModuleInjection;
using Dialogs;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Location.CameraControl;
using Game.Location.Input;
using Game.Merge;
using Game.Profile;
using Game.Quests;
using Game.Quests.Tasks;
using Game.Scenario;
using Game.TamselECS;
using Game.Tutorial;
using Game.UI;

namespace Game.Quest.Cheats;

/// <summary>
/// A button that does the present quest in the player's place, and puts away whatever keeps it waiting. A tutorial that runs
/// is ended first, by a tap of its own.
/// </summary>
public sealed partial class LocationQuestCheats : UIModule
{
    private readonly List<IEntity> _questEntities = [];
    private readonly List<QuestConfig> _questConfigs = [];

    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    [Inject]
    private TutorialManager TutorialManager { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private IQuestProvider QuestProvider { get; set; } = null!;

    [Inject]
    private IExpeditionContext LocationContext { get; set; } = null!;

    [Inject]
    private PlayerController PlayerController { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private DialogManager DialogManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker MergeInputLocker { get; set; } = null!;

    [Inject]
    private InputController InputController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private ExpeditionsInputModule ExpeditionInputModule { get; set; } = null!;

    public override async Flow Initialize(IUIModuleInjection injection)
    {
        this.PlaceAtEdge(height: 75);
        var configs = await Flow.WhenAll((QuestProvider.Quests ?? []).Select(quest => AssetStore.Current.Load<QuestConfig>(quest.Reference)));
        _questConfigs.AddRange(configs.OfType<QuestConfig>().OrderBy(quest => quest.Task.Priority));
        _questEntities.AddRange(_questConfigs.Select(quest => quest.Task).OfType<ILocationEntityTask>().SelectMany(FindEntities));
    }

    public override void Despawn(Action callback)
    {
        base.Despawn(callback);
        _questEntities.Clear();
        _questConfigs.Clear();
    }

    public void CompleteQuest()
    {
        if (TutorialManager.HasActiveTutorials)
        {
            TutorialManager.TerminateCurrentSteps();
            return;
        }

        ScenarioManager.Skip();
        CloseWindow();

        // One that is done already only waits for somebody to have said so.
        if (QuestManager.Quests.Select(quest => quest.Task).FirstOrDefault(task => task is { Record.Complete: false }) is { } task)
        {
            Complete(task);
            QuestManager.SetDirty();
            ReleaseInput();
        }
        else if (QuestManager.Quests.Count == 0)
        {
            ReachNextLevel();
        }
    }

    /// <summary>Quests wait until the player has seen what is open.</summary>
    private void CloseWindow()
    {
        if (WindowManager.IsActive<DialogModel>())
        {
            DialogManager.Hide();
        }
        else if (WindowManager.HasActive)
        {
            WindowManager.GetUIComponentsBehaviors<EventSystemContainer.IBackButtonListener>().LastOrDefault()?.OnBackButton();
        }
        else if (MergeContext.IsBoardOpen)
        {
            MergeContext.MergeScreen!.OnBackButton();
        }
    }

    /// <summary>Some quests only come to whoever has got far enough.</summary>
    private void ReachNextLevel()
    {
        var levels = (QuestProvider.Quests ?? [])
            .Where(quest => !QuestManager.IsQuestConcluded(quest.Reference))
            .SelectMany(quest => quest.Requirements)
            .OfType<RequirementLevelReached>()
            .Select(requirement => requirement.Level);
        if (levels.FirstOrDefault(level => level > PlayerController.PlayerRecord.Level) is > 0 and var next)
        {
            PlayerController.ProvideLevel(next);
        }
    }

    private void Complete(IQuestTaskModel task)
    {
        switch (task.Config)
        {
            case ILocationEntityTask config when FindEntities(config).Take(config.Count).ToList() is { Count: > 0 } entities:
                entities.ForEach(InteractEntity);
                ClearObstacles(config);
                break;
            case IExpeditionItemTaskModel config when Give(config):
                break;
            default:
                task.Complete();
                break;
        }
    }

    /// <summary>False when there is no room for it.</summary>
    private bool Give(IExpeditionItemTaskModel task) =>
        ItemManager.Apply(new Transaction(new ConsumablePack(task.Reference, task.Count), TransactionSource.ADMIN));

    private IEnumerable<IEntity> FindEntities(ILocationEntityTask task) =>
        task.Selector is { } selector ? LocationContext.Model!.Map!.GetEntities(selector, isReachable: false) : [];

    /// <summary>As if somebody had worked on it until it was done.</summary>
    private void InteractEntity(IEntity mapEntity)
    {
        EntityProcessManager.RemoveProcess(mapEntity.InstanceId);
        var entity = EcsController.GetEntity(mapEntity.InstanceId);
        entity.Add<InteractionVerified>();
        entity.Add<AfterProcess>();
        entity.Remove<InProcess>();
    }

    // Lessons give back what they hold. One that has failed may have left something behind.
    private void ReleaseInput()
    {
        UITutorialLocker.Locked = false;
        UITutorialLocker.LockedInteractionTooltip = false;
        InputController.InputLocked = false;
        CameraController.UnlockScroll();
        CameraController.UnlockZoom();
        ExpeditionInputModule.Locked = false;
        MergeInputLocker.Locked = false;
        EventSystemContainer.UnlockBackButton();
    }
}
