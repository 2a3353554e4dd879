/*
 * Finds an entity by its tags and adds InteractionVerified to it, which takes the place of a paid
 * interaction. If there is no such target, the step ends at once without waiting a frame.
 */
using Engine.Assets;
using Game.Expedition.Features.Interaction;
using Game.Quests;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.TamselECS;

namespace Game.Expedition.Quests;

public sealed class ForceEntityInteractionStepConfig : QuestStepConfig
{
    [Needed]
    private readonly ITagSelector _tagSelector = null!;

    public ITagSelector TagSelector => _tagSelector;

    public override Type ModelType => typeof(ForceEntityInteractionStepModel);
}

/// <summary>Lets something happen to an object as if the player had paid for it.</summary>
public sealed class ForceEntityInteractionStepModel(ForceEntityInteractionStepConfig config, QuestStepRecord record)
    : QuestStepModel<ForceEntityInteractionStepConfig, QuestStepRecord>(config, record)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    public override async Flow Execute(CancellationToken cancellation)
    {
        if (Context.FindTarget(Config.TagSelector) is not null)
        {
            await Flow.NextFrame(cancellation);
            // Looked up anew, since the frame in between may have changed the map. If nothing
            // usable is found now, no component is added and the step still ends normally.
            EcsController.FindUsable(Context, Config.TagSelector)?.Add<InteractionVerified>();

            // Fog that lifts with it comes before the next talk.
            await Flow.NextFrame(cancellation);
        }
    }
}
