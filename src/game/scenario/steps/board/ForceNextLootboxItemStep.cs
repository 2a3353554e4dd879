/*
 * Sets the item on the LootboxController and then stays open, as the opening of the box is not
 * watched here. Something else has to end the step, which is why EndsByItself is false.
 */
using Core.Items;
using Engine.Assets;
using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class ForceNextLootboxItemStepData : ScenarioStepData<ForceNextLootboxItemStep>, IItemStepData
{
    [field: Needed]
    public ItemReference Item { get; init; } = null!;

    public override bool EndsByItself => false;
}

/// <summary>Says what comes out of the next lootbox, whenever the player opens one.</summary>
public sealed class ForceNextLootboxItemStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ForceNextLootboxItemStepData>(data, parameters)
{
    [Inject]
    private LootboxController LootboxController { get; set; } = null!;

    protected override void OnExecute() => LootboxController.ForceNextItem = Data.Item;
}
