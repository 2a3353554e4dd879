using Core.Items;
using Engine.Assets;

namespace Game.Scenario.ScenarioSteps.Kovra;

/// <summary>A step that speaks of an item on the merge board.</summary>
public interface IItemStepData
{
    /// <summary>None if any will do.</summary>
    ItemReference? Item { get; }
}

/// <summary>A step about an item of the merge board.</summary>
public abstract class ItemScenarioStepData<TStep> : ScenarioStepData<TStep>, IItemStepData
    where TStep : ScenarioStep
{
    [field: Needed]
    public ItemReference Reference { get; init; } = null!;

    ItemReference? IItemStepData.Item => Reference;
}
