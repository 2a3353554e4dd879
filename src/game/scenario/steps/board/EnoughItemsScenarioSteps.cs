/*
 * Compares the amount of an item that ItemManager reports for the player with an amount from the
 * data. The terminating step decides once, when it executes. The waiting step checks at the start
 * and again at each change of its own item, and completes when the amount is reached.
 */
using Core.Items;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class ItemReferenceAmount
{
    public ItemReference Reference { get; init; } = null!;

    public int Amount { get; init; }
}

public sealed class TerminateIfEnoughMergeItemsScenarioStepData : ScenarioStepData<TerminateIfEnoughMergeItemsScenarioStep>
{
    private readonly List<ItemReferenceAmount> _references = [];

    /// <summary>The first one that has an amount decides.</summary>
    public IReadOnlyList<ItemReferenceAmount> References => _references;

    /// <summary>Whether the scenario goes on when the player has too few.</summary>
    public bool CompleteIfNotEnough { get; init; }

    /// <summary>
    /// With CompleteIfNotEnough both results of the comparison end the step, by Terminate or by
    /// Complete. Without it, too few items leave the step open.
    /// </summary>
    public override bool EndsByItself => CompleteIfNotEnough;
}

/// <summary>Ends the scenario if the player has what it would lead to.</summary>
public sealed class TerminateIfEnoughMergeItemsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<TerminateIfEnoughMergeItemsScenarioStepData>(data, parameters)
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    protected override void OnExecute()
    {
        // With an empty list there is nothing to compare, and the step is neither completed nor
        // terminated here.
        if (Data.References is not [var first, ..])
        {
            return;
        }

        // Reaching the amount exactly is enough: with an Amount of 3, having 3 terminates and
        // having 2 does not.
        if (ItemManager.Get<ConsumablePack>(first.Reference).Amount >= first.Amount)
        {
            Terminate();
        }
        else if (Data.CompleteIfNotEnough)
        {
            Complete();
        }
    }
}

public sealed class WaitEnoughMergeItemsScenarioStepData : ItemScenarioStepData<WaitEnoughMergeItemsScenarioStep>
{
    public int Amount { get; init; }
}

/// <summary>Waits until the player has enough of something.</summary>
public sealed class WaitEnoughMergeItemsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitEnoughMergeItemsScenarioStepData>(data, parameters)
{
    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (ItemManager.Get<ConsumablePack>(Data.Reference).Amount >= Data.Amount)
        {
            Complete();
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        // Changes of other items are passed over. For its own item the whole check runs again,
        // since the event carries a reference but no amount.
        if (Data.Reference.Equals(item))
        {
            OnExecute();
        }
    }
}
