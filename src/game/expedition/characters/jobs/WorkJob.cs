/*
 * Keeps a character working on a target for a set time and lets the target sound with the blows.
 * OnExecuteAsync starts the animation that suits the target and its side, has Listen tie the sound
 * to the figure's animation events, and waits. The delay alone decides when the work is done, not
 * the animation or the number of blows.
 */
using Game.Characters3D.Behavior;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Merge;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Works on an object for a while, with the tool that it takes.</summary>
public sealed class WorkJob : CharacterJob<IJobRunner>
{
    // Long work would hammer on while the player can only wait.
    private const int BlowsHeard = 5;
    private const int BlowsBetween = 10;

    private IEntity _target = null!;
    private float _duration;

    [Inject]
    private InteractionSoundManager InteractionSoundManager { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    public WorkJob Build(IJobRunner jobRunner, IEntity target, float duration)
    {
        (JobRunner, _target, _duration) = (jobRunner, target, duration);
        return this;
    }

    protected override async Flow<bool> OnExecuteAsync(IEntity entity, CancellationToken token)
    {
        // A target at the same X counts as being on the right.
        var isRight = _target.WorldPosition.X >= entity.WorldPosition.X;
        Animate(entity, ChooseAnimation(isRight), CharacterAnimationState.Action, token).SafeForget();
        var beat = Listen(entity, token);
        var isBrokenOff = await IsBrokenOff(Flow.Delay(_duration, token));
        // Done whether or not the work was broken off, so the callback does not sound on after it.
        // There is no listener if the target has no sound or the figure no such component.
        beat?.UnsubscribeAnimationStart();
        return !isBrokenOff;
    }

    /// <summary>Lets the target sound with the first blows, then now and again; once only when nobody can say when that is.</summary>
    private SkeletonAnimationStateEventListener? Listen(IEntity entity, CancellationToken token)
    {
        if (!_target.TryGetProperty<InteractionSound>(out var sound))
        {
            return null;
        }

        if (entity.TryGetProperty<SkeletonAnimationStateEventListener>(out var beat))
        {
            var blows = 0;
            beat.SubscribeAnimationStart(() =>
            {
                // Counting starts at 0: blows 0 to 4 are heard, 5 to 9 are not, then 10, 20, 30
                // and so on.
                var isHeard = blows < BlowsHeard || blows % BlowsBetween == 0;
                // Counts silent blows too, so the rhythm runs on while the figure is out of sight
                // or the merge board is open.
                blows++;
                if (isHeard && JobRunner.IsVisible && !MergeContext.IsBoardOpen)
                {
                    InteractionSoundManager.Play(sound, token);
                }
            });
        }
        else
        {
            InteractionSoundManager.Play(sound, token);
        }

        return beat;
    }

    /// <summary>
    /// A target that is no Obstacle gives null here and ends at the hammer, like every obstacle
    /// type not named.
    /// </summary>
    private AnimationType ChooseAnimation(bool isRight) => (_target.Behaviour as Obstacle)?.ObstacleType switch
    {
        ObstacleType.Grass or ObstacleType.Fire => isRight ? AnimationType.WorkCollectRight : AnimationType.WorkCollectLeft,
        ObstacleType.Tree => isRight ? AnimationType.WorkAxeRight : AnimationType.WorkAxeLeft,
        ObstacleType.Stone => isRight ? AnimationType.WorkPickaxeRight : AnimationType.WorkPickaxeLeft,
        _ => isRight ? AnimationType.WorkHammerRight : AnimationType.WorkHammerLeft,
    };
}
