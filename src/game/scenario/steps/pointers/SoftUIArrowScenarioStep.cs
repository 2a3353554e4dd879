using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.Quests;
using Game.UI;

namespace Game.Scenario.ScenarioSteps;

public sealed class SoftUIArrowScenarioStepData : ScenarioStepData<SoftUIArrowScenarioStep>, IAnchorStepData
{
    [field: Needed]
    public string Anchor { get; init; } = "";

    public float Rotation { get; init; }

    public float Duration { get; init; } = 5;

    public IEnumerable<string> Anchors => [Anchor];
}

/// <summary>
/// Leaves an arrow behind that goes by itself, or when the player touches anything. It comes when the player is
/// shown nothing else, or the touch that closes that would send it away unseen.
/// </summary>
public sealed class SoftUIArrowScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SoftUIArrowScenarioStepData>(data, parameters)
{
    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    protected override void OnExecute()
    {
        if (AnchorManager.TryGetAnchor(Data.Anchor, out IAnchorTransform? anchor))
        {
            ShowWhenFree(anchor.GetTransform().SceneObject).SafeForget();
        }

        Complete();
    }

    private async Flow ShowWhenFree(SceneObject element)
    {
        // Whoever has been there meanwhile needs no arrow, nor who has done without it what somebody asked for.
        using var end = CancellationTokenSource.CreateLinkedTokenSource(element.DestroyToken);
        var tasks = QuestManager.Quests.Select(quest => quest.Task).Where(task => task?.Record.Complete == false).ToArray();
        var button = element.GetInParents<Button>();
        button?.Clicked += end.Cancel;
        try
        {
            await Attention.Wait(end.Token);
        }
        finally
        {
            button?.Clicked -= end.Cancel;
        }

        if (!tasks.Any(task => task!.Record.Complete))
        {
            AdvisorController.ShowMarker(
                new UIArrowModel(this, Data.Anchor, Data.Rotation, Data.Duration, hard: false, infinite: false));
        }
    }
}
