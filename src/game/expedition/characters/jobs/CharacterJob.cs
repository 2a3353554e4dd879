using Game.Characters3D.Behavior;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;

namespace Game.Expedition.Entities.Jobs;

/// <summary>A job that somebody does with their own body, so it ends with them.</summary>
public abstract class CharacterJob<TRunner> : Job
    where TRunner : class, IJobRunner
{
    protected TRunner JobRunner { get; set; } = null!;

    protected sealed override Flow<bool> OnExecuteAsync(CancellationToken token) =>
        token.IsCancellationRequested || JobRunner.Entity.IsDestroyed
            ? Flow.FromResult(false)
            : OnExecuteAsync(JobRunner.Entity, token);

    protected abstract Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token);

    /// <summary>Begins to move like this. Null for those who can't.</summary>
    protected static Flow? Animate(IEntity entity, AnimationType animation, CancellationToken token) =>
        entity.TryGetProperty<AnimationBehaviour>(out var behaviour)
            ? behaviour.Execute(entity.SceneObject, animation, token)
            : null;

    /// <summary>The same for whoever has depth, in the words of a model.</summary>
    protected static Flow? Animate(
        IEntity entity, AnimationType animation, CharacterAnimationState state, CancellationToken token) =>
        Animate(entity, animation, token)
            ?? (entity.TryGetProperty<CharacterAnimationBehavior>(out var body) ? body.Execute(state, token) : null);
}
