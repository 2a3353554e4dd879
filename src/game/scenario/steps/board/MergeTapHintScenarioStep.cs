/*
 * Shows a tap hint on the merge board, at a cell or on an item, and takes it away when the step is
 * disposed. The step does not watch for the tap itself, so it has to be ended from elsewhere.
 */
using Core.Items;
using Game.Location;
using Game.Merge;
using Game.Merge.MergeHints;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class MergeTapHintScenarioStepData : ScenarioStepData<MergeTapHintScenarioStep>, IItemStepData
{
    public ItemReference Reference { get; init; } = new("");

    /// <summary>Whether the cell at the position is meant, instead of an item.</summary>
    public bool ByPosition { get; init; }

    public AxialPosition Position { get; init; }

    public override bool EndsByItself => false;

    /// <summary>
    /// With ByPosition the reference is not used, so null tells readers of the interface that no
    /// particular item is meant.
    /// </summary>
    ItemReference? IItemStepData.Item => ByPosition ? null : Reference;
}

/// <summary>A finger taps something on the board.</summary>
public sealed class MergeTapHintScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<MergeTapHintScenarioStepData>(data, parameters)
{
    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Data.ByPosition)
        {
            BoardManager.ActivateTapHint(Data.Position);
        }
        else
        {
            BoardManager.ActivateTapHint(Data.Reference);
        }
    }

    /// <summary>
    /// The hint is activated through the board manager but taken back through the hint manager, so
    /// both are needed.
    /// </summary>
    protected override void OnDispose() => HintManager.SetTutorialHint(null);
}
