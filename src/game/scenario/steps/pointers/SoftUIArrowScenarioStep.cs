using Core.UI.Components;
using Engine.Assets;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.Merge;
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
/// Leaves an arrow behind that keeps the player from nothing. It comes when they are shown nothing else, and goes by itself or when
/// they touch anything. After a while it is back, until they have pressed what it means, been on the merge board, or done without it
/// what somebody asked for.
/// </summary>
public sealed class SoftUIArrowScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SoftUIArrowScenarioStepData>(data, parameters)
{
    // Seconds. A lesson may only be about to begin.
    private const float Moment = 0.5f;
    private const float Pause = 6;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    private bool IsFree => Attention.IsFree && !AdvisorController.IsMoreThanAdviceShown && AnchorManager.HasAnchor(Data.Anchor);

    protected override void OnExecute()
    {
        if (AnchorManager.TryGetAnchor(Data.Anchor, out IAnchorTransform? anchor))
        {
            PointUntilFollowed(anchor.GetTransform().SceneObject).SafeForget();
        }

        Complete();
    }

    private async Flow PointUntilFollowed(SceneObject element)
    {
        using var end = CancellationTokenSource.CreateLinkedTokenSource(element.DestroyToken);
        var tasks = QuestManager.Quests.Select(quest => quest.Task).Where(task => task?.Record.Complete == false).ToArray();
        var isNeedless = Flow.WaitUntil(() => Context.IsBoardOpen || Array.Exists(tasks, task => task!.Record.Complete), end.Token);
        var button = element.GetInParents<Button>();
        button?.Clicked += end.Cancel;
        try
        {
            while (!isNeedless.IsCompleted)
            {
                await Flow.WaitUntil(() => IsFree || isNeedless.IsCompleted, end.Token);
                await Flow.Delay(Moment, end.Token);
                if (IsFree && !isNeedless.IsCompleted)
                {
                    await Point(isNeedless, end.Token);
                }
            }
        }
        finally
        {
            button?.Clicked -= end.Cancel;
        }
    }

    private async Flow Point(Flow isNeedless, CancellationToken token)
    {
        var arrow = new UIArrowModel(this, Data.Anchor, Data.Rotation, Data.Duration, hard: false, infinite: false) { GivesWay = true };
        using (AdvisorController.HoldMarker(arrow))
        {
            await Flow.WaitUntil(() => !AdvisorController.IsActive(arrow) || isNeedless.IsCompleted, token);
        }

        await Flow.WhenAny(isNeedless, Flow.Delay(Pause, token));
    }
}
