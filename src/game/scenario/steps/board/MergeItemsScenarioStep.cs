using Game.Expedition.Advisor;
using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class MergeItemsScenarioStepData : ItemScenarioStepData<MergeItemsScenarioStep>
{
    public float Rotation { get; init; }

    /// <summary>Whether the second piece is one that lies in a net.</summary>
    public bool WithLocker { get; init; }

    public override bool EndsByItself => false;
}

/// <summary>A hand shows a merge, and meanwhile the player can do no other.</summary>
public sealed class MergeItemsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<MergeItemsScenarioStepData>(data, parameters)
{
    private TutorialUIMoveHandModel? _advisorModel;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    protected override void OnExecute()
    {
        if (BoardManager.GetMergePairPositions(Data.Reference, Data.WithLocker) is not { } pair)
        {
            return;
        }

        BoardManager.SelectCell(pair[0]);
        TutorialInputLocker.SetTutorialCells(pair);
        TutorialInputLocker.AddExclude(pair[0].Item!, MergeInputType.All);
        BoardManager.SetMoveTutorialAction(MergeTutorialAction.Merge);
        var points = new PlacesOf(pair.ConvertAll(cell => cell.Transform));
        _advisorModel = new TutorialUIMoveHandModel(this, hard: true, Data.Rotation, points).SetHandMode(TutorialHandMode.Merge);
        AdvisorController.ShowMarker(_advisorModel);
    }

    protected override void OnDispose()
    {
        if (_advisorModel is not null)
        {
            TutorialInputLocker.ClearTutorialCells();
            TutorialInputLocker.ClearExclude();
            AdvisorController.HideMarker(_advisorModel);
        }

        BoardManager.SetMoveTutorialAction(MergeTutorialAction.Nope);
        Dispatcher.Dispatch(new TutorialHandEvent(TutorialHandEvent.HIDE));
    }
}
