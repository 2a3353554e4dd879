using Core.GameState;
using Core.PlayerProfile;
using Core.UI.Components.Window;
using Game.Expedition;
using Game.Location;
using Game.Map.ExpeditionComplete;
using Game.Meta;
using Game.Quests;
using Game.Tutorial;
using Game.UI;

namespace Game.Common;

public sealed class LocationCompleteStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(LocationCompleteStepModel);
}

/// <summary>Shows what a finished expedition gives. A player who knows the way home is taken there.</summary>
public sealed class LocationCompleteStepModel(LocationCompleteStepConfig config, QuestStepRecord record)
    : QuestStepModel<LocationCompleteStepConfig, QuestStepRecord>(config, record)
{
    public override bool NeedsMap => true;

    [Inject]
    private IExpeditionContext ExpeditionContext { get; set; } = null!;

    [Inject]
    private ILocationContext LocationContext { get; set; } = null!;

    [Inject]
    private EndOfExpeditions EndOfExpeditions { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    private bool IsCompletedHardTutorial =>
        ProfileManager.Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.M001MLQuest07Map);

    public override async Flow Execute(CancellationToken cancellation)
    {
        var record = ExpeditionContext.Model!.Record;
        EndOfExpeditions.Finish(record);
        if (record.End == EndOfLocation.Seen)
        {
            // The player had left before people here had said all, and has seen elsewhere what the place gives.
            return;
        }

        using var turn = await Attention.Take(cancellation);
        var model = new ExpeditionCompleteModel(record.ID) { LeadsHome = IsCompletedHardTutorial };
        await WindowManager.Show(model).HideCompletion;
        cancellation.ThrowIfCancellationRequested();
        if (model.LeadsHome)
        {
            GoHome(LocationContext.CancellationTokenSource!.Token).SafeForget();
        }
    }

    // What this quest brings comes only after its last step, and is to be seen before the island is left, as the end of any other.
    private async Flow GoHome(CancellationToken leaving)
    {
        do
        {
            await Attention.Wait(leaving);
        }
        while (QuestManager.Quests.Any(quest => quest.Task is { Record.Complete: true }));

        await StateManager.Enter<MetaState, JumpScreenTransition>();
    }
}
