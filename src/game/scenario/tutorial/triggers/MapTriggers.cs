/*
 * Starts a tutorial when a process is added to a map entity whose tags match the selector, or at
 * once, with nothing to wait for. The first model has no check in Initialize, so a process that
 * began before it listened goes unnoticed; the second fires from Initialize itself.
 */
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Tags;
using Game.Tutorial;

namespace Game.Module.Tutorial.Triggers;

/// <summary>When something begins on an object of the map that takes its time.</summary>
public sealed class TutorialWaitEntityProcessStart : TutorialTrigger
{
    [Needed]
    private readonly ITagSelector _tagSelector = null!;

    public ITagSelector TagSelector => _tagSelector;

    public override Type ModelType => typeof(TutorialWaitEntityProcessStartModel);
}

public sealed class TutorialWaitEntityProcessStartModel(TutorialWaitEntityProcessStart data, Action done)
    : TutorialTriggerModel<TutorialWaitEntityProcessStart>(data, done)
{
    [EventHandler(EntityProcessEvent.ADD)]
    private void OnBegin(IEntity? entity)
    {
        // An event without an entity is passed over, and a mismatch leaves the model listening.
        if (entity is not null && Data.TagSelector.Match(entity.Tags))
        {
            Execute();
        }
    }
}

/// <summary>At once.</summary>
public sealed class TutorialBuildingTrigger : TutorialTrigger
{
    public override Type ModelType => typeof(TutorialBuildingTriggerModel);
}

public sealed class TutorialBuildingTriggerModel(TutorialBuildingTrigger data, Action done)
    : TutorialTriggerModel<TutorialBuildingTrigger>(data, done)
{
    public override void Initialize() => Execute();
}
