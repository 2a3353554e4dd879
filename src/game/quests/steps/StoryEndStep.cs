/*
 * Waits for its turn at the player's attention, then shows the story's end window and finishes
 * once that is hidden.
 */
using Core.UI.Components.Window;
using Game.Quests.UI;
using Game.UI;

namespace Game.Quests;

public sealed class StoryEndStepConfig : QuestStepConfig
{
    public override Type ModelType => typeof(StoryEndStepModel);
}

/// <summary>Tells the player that the story ends here, for now.</summary>
public sealed class StoryEndStepModel(StoryEndStepConfig config, QuestStepRecord record)
    : QuestStepModel<StoryEndStepConfig, QuestStepRecord>(config, record)
{
    public override bool NeedsMap => true;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    public override async Flow Execute(CancellationToken cancellation)
    {
        // The turn is held until the method ends, thus until the window is hidden, and is given
        // back even on an exception.
        using var turn = await Attention.Take(cancellation);
        await WindowManager.Show(new StoryEndModel()).HideCompletion;
    }
}
