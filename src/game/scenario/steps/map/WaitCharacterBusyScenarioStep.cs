/*
 * Waits until work starts on an object that TagSelector picks. CharacterTagSelector serves only
 * the check at the start, which completes the step if the character is missing or the work is
 * already under way. Otherwise the RUN event completes it.
 */
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Tags;
using Game.TamselECS;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitCharacterBusyScenarioStepData : TargetScenarioStepData<WaitCharacterBusyScenarioStep>
{
    /// <summary>Who is to be busy; the other selector says with what.</summary>
    [field: Needed]
    public ITagSelector CharacterTagSelector { get; init; } = null!;
}

/// <summary>Waits until somebody sets out to work, unless they are at it.</summary>
public sealed class WaitCharacterBusyScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCharacterBusyScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private CharactersManager CharactersManager { get; set; } = null!;

    protected override void OnExecute()
    {
        // Being busy is not enough, since it may be with something else: one of the wanted objects
        // must also be waiting for a character. A character busy elsewhere keeps the step waiting.
        if (Context.FindTarget(Data.CharacterTagSelector) is not { } entity
            || CharactersManager.GetCharacter(entity.InstanceId) is not { } character
            || (character.IsBusy && Context.Model!.Map!.GetEntities(Data.TagSelector, isReachable: false).Any(IsWorkedOn)))
        {
            Complete();
        }
    }

    /// <summary>
    /// An object without an ECS entity gives null, which the comparison turns into false.
    /// </summary>
    private bool IsWorkedOn(IEntity entity) => EcsController.FindEntity(entity.InstanceId)?.Has<WaitCharacter>() == true;

    [EventHandler(CharacterEvent.RUN)]
    private void OnRun(IEntity entity)
    {
        // The event's entity is matched as the object of the work, hence TagSelector and not the
        // character's.
        if (Data.TagSelector.Match(entity.Tags))
        {
            Complete();
        }
    }
}
