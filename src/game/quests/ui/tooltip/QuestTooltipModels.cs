/*
 * Carries the data for the modules of a quest tooltip from QuestTooltipController to their views,
 * which read it through Injection. Each model also tells the tooltip which template to use, under
 * which root to put it and in which order. The rewards have order 1 and the others 0, so the
 * rewards come after what the task asks for.
 */
using Core.Items;
using Core.UI.ModuleInjection;

namespace Game.Quests.UI;

/// <summary>What the task is about, with its picture. Beside something more important it is small.</summary>
public sealed class QuestTooltipTargetModel : UIModuleInjection
{
    /// <summary>
    /// Private, so that the two factories below keep template and root in step: the large one in
    /// the main column, the small one at the side.
    /// </summary>
    private QuestTooltipTargetModel(string template, string root, IQuestTaskModel model)
        : base(template, root, nameof(QuestTooltipTargetModel), order: 0) => Model = model;

    public IQuestTaskModel Model { get; }

    public static QuestTooltipTargetModel CreateMain(IQuestTaskModel model) =>
        new(QuestTooltipTargetView.Address, QuestTooltip.MAIN, model);

    /// <summary>
    /// The address differs but the view class does not: the side template builds a
    /// QuestTooltipTargetView too, so the same model serves both.
    /// </summary>
    public static QuestTooltipTargetModel CreateSide(IQuestTaskModel model) =>
        new(QuestTooltipSideTarget.Address, QuestTooltip.SIDE, model);
}

/// <summary>The item that the task is about.</summary>
public sealed class QuestTooltipTargetItem(IQuestTaskModel model, ItemReference item)
    : UIModuleInjection(QuestTooltipTargetItemView.Address, QuestTooltip.MAIN, nameof(QuestTooltipTargetItem), order: 0)
{
    public IQuestTaskModel Model { get; } = model;

    public ItemReference Item { get; } = item;
}

/// <summary>What is to be brought.</summary>
public sealed class QuestTooltipRequirementsModel(IQuestTaskModel model, IReadOnlyList<ConsumablePack> packs)
    : UIModuleInjection(QuestTooltipRequirementsView.Address, QuestTooltip.MAIN, nameof(QuestTooltipRequirementsModel), order: 0)
{
    public IQuestTaskModel Model { get; } = model;

    /// <summary>
    /// The amounts are what is still missing, and the view uses them as the totals.
    /// </summary>
    public IReadOnlyList<ConsumablePack> Packs { get; } = packs;
}

/// <summary>The reward.</summary>
public sealed class QuestTooltipItemsList(IReadOnlyList<ConsumablePack> items)
    : UIModuleInjection(QuestTooltipItemsListView.Address, QuestTooltip.MAIN, nameof(QuestTooltipItemsList), order: 1)
{
    public IReadOnlyList<ConsumablePack> Items { get; } = items;
}
