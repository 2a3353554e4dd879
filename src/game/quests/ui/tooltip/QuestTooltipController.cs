/*
 * Puts together the tooltip of a quest and keeps one open at a time. Show turns a source into a
 * TooltipModel: GetContent finds the anchor and sets the timeout, AddTask picks the modules that
 * suit the kind of task, and the rewards come last. ObserveInitiation remembers the model in
 * _active, and the next tooltip or a window that starts to show hides it.
 */
using Core.Items;
using Core.UI;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.Tooltips;

namespace Game.Quests.UI;

/// <summary>Something on the screen that a quest's tooltip points at.</summary>
public interface IQuestTooltipSource
{
    /// <summary>The name of the anchor.</summary>
    string Anchor { get; }

    IQuestTaskModel Model { get; }
}

public interface IQuestTooltipController
{
    /// <summary>Tells what a quest asks for, or that it is done. The result says how far the tooltip has come.</summary>
    IUILifecycle Show(IQuestTooltipSource source, bool completed);
}

/// <summary>Knows what to say about each kind of task. One such tooltip is open at a time.</summary>
public sealed class QuestTooltipController : UIController<TooltipModel>, IQuestTooltipController
{
    private const float TIMEOUT = 3;
    private const float COMPLETION_TIMEOUT = 1.5f;

    private TooltipModel? _active;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    public IUILifecycle Show(IQuestTooltipSource source, bool completed) => Show(GetContent(source, completed));

    /// <summary>
    /// The earlier tooltip is hidden before _active is overwritten, as its model is needed to hide
    /// it.
    /// </summary>
    protected override void ObserveInitiation<T>(T model, UIComponent<T> view)
    {
        if (_active is not null)
        {
            Hide(_active);
        }

        _active = model;
    }

    [EventHandler(WindowEvent.SHOW_INITIATION)]
    private void OnWindow()
    {
        if (_active is not null)
        {
            Hide(_active);
        }
    }

    private TooltipModel GetContent(IQuestTooltipSource source, bool completed)
    {
        // An anchor with this id has to be registered by now, as QuestWidget does in Initialize,
        // because its transform is used right away.
        AnchorManager.TryGetAnchor<IAnchorTransform>(source.Anchor, out var anchor);
        // A completed quest is told about for 1.5 s, an open one for 3 s.
        var parameters = new TooltipParameters(
            anchor!.GetTransform(), TooltipPosition.Right, timeout: completed ? COMPLETION_TIMEOUT : TIMEOUT)
        { UpdatePosition = true };
        var tooltip = new TooltipModel(parameters, QuestTooltip.Address);
        var task = source.Model;
        AddTask(tooltip, task);
        // Rewards of other kinds are left out, and without a ConsumablePack the tooltip gets no
        // reward module.
        if (task.Config.Rewards.OfType<ConsumablePack>().ToList() is { Count: > 0 } rewards)
        {
            tooltip.AddContent(new QuestTooltipItemsList(rewards));
        }

        return tooltip;
    }

    private void AddTask(TooltipModel tooltip, IQuestTaskModel task)
    {
        // The first case that fits wins. The item and recipe cases shut out entities, so an entity
        // with nothing missing goes on to the default.
        switch (task)
        {
            // What is missing takes the main place, and the task itself stands small at the side.
            case IQuestObjectiveEntity entity when Deliveries.GetMissing(entity) is { Count: > 0 } deliveries:
                tooltip.AddContent(new QuestTooltipRequirementsModel(task, deliveries));
                tooltip.AddContent(QuestTooltipTargetModel.CreateSide(task));
                break;
            // A TooltipIcon in the config goes before the item's own picture, so a task that has
            // one is not shown this way.
            case IQuestObjectiveItem item and not IQuestObjectiveEntity when task.Config.TooltipIcon is null:
                tooltip.AddContent(new QuestTooltipTargetItem(task, item.ItemReference));
                break;
            case IQuestObjectiveRecipe recipe and not IQuestObjectiveEntity when recipe.GetTimesLeft() > 0:
                tooltip.AddContent(QuestTooltipTargetModel.CreateSide(task));
                tooltip.AddContent(new QuestTooltipRequirementsModel(task, recipe.GetMissing()));
                break;
            // Also reached by a recipe with 0 times left: there is nothing more to bring, so the
            // large target stands alone.
            default:
                tooltip.AddContent(QuestTooltipTargetModel.CreateMain(task));
                break;
        }
    }
}
