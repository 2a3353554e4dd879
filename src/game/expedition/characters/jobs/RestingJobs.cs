/*
 * Holds four small jobs that show a character's animation and tell by their result whether that
 * went through. Build sets the runner and the details, then OnExecuteAsync plays. StayIdleJob
 * lasts for a given time, while the others last as long as their animation.
 */
using Game.Characters3D.Behavior;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Stands about for a while.</summary>
public sealed class StayIdleJob : CharacterJob<IJobRunner>
{
    private float _duration;

    public StayIdleJob Build(IJobRunner jobRunner, float duration)
    {
        (JobRunner, _duration) = (jobRunner, duration);
        return this;
    }

    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token)
    {
        // Not awaited, because the delay below decides when the job ends, however long the
        // animation is.
        Animate(entity, AnimationType.Idle, CharacterAnimationState.Idle, token).SafeForget();
        return !await IsBrokenOff(Flow.Delay(_duration, token));
    }
}

/// <summary>Looks about, or whatever else people do while they wait.</summary>
public sealed class StayIdleEmotionJob : CharacterJob<IJobRunner>
{
    public StayIdleEmotionJob Build(IJobRunner jobRunner)
    {
        JobRunner = jobRunner;
        return this;
    }

    /// <summary>
    /// With no animation to wait for, Animate gives null and the job returns false at once.
    /// Otherwise it succeeds unless the animation is broken off.
    /// </summary>
    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token) =>
        Animate(entity, AnimationType.IdleEmotion, CharacterAnimationState.IdleEmotion, token) is { } emotion && !await IsBrokenOff(emotion);
}

/// <summary>Answers somebody who taps.</summary>
public sealed class TapJob : CharacterJob<IJobRunner>
{
    public TapJob Build(IJobRunner jobRunner)
    {
        JobRunner = jobRunner;
        return this;
    }

    /// <summary>
    /// Shares the IdleEmotion state with StayIdleEmotionJob, but asks for the Tap animation.
    /// </summary>
    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token) =>
        Animate(entity, AnimationType.Tap, CharacterAnimationState.IdleEmotion, token) is { } answer && !await IsBrokenOff(answer);
}

/// <summary>Shows one animation to its end, whatever happens meanwhile.</summary>
public sealed class AnimationJob : CharacterJob<IJobRunner>
{
    private AnimationType _animation;

    public AnimationJob Build(IJobRunner jobRunner, AnimationType animation)
    {
        (JobRunner, _animation) = (jobRunner, animation);
        return this;
    }

    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token)
    {
        // The default token can never be cancelled, so cancelling the job does not cut the
        // animation short.
        if (Animate(entity, _animation, token: default) is not { } animation)
        {
            return false;
        }

        await animation;
        // True even if the job's own token was cancelled in the meantime.
        return true;
    }
}
