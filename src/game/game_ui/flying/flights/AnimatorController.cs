/*
 * Runs the flights that FlySystem hands over; the controller installs itself there on injection
 * and leaves on Dispose. The public Play waits for its turn, holds Attention and calls the private
 * Play, which takes a projectile from the pool, lets Prepare dress it, sends it through the
 * swarm's steps with PlayData and gives it back. The completion is resolved only after all that,
 * so a flight that is cancelled or fails leaves it open.
 */
using Core.Audio;
using Core.Common.Components;
using Core.Common.Extensions;
using Core.Items;
using Game.Effects;
using Game.Lerp;
using Game.UI;

namespace Game.FlyItems;

/// <summary>Flies one projectile after another from its start to its target and keeps them for the next flights.</summary>
public sealed class AnimatorController : IAnimatorController, IDisposable
{
    private readonly Pool _pool = new();

    /// <summary>
    /// FlySystem compares this with the exact type of a request, so one of a derived class doesn't
    /// come here.
    /// </summary>
    public Type AnimatorType => typeof(AnimationData);

    [Inject]
    private EffectsManager EffectsManager { get; set; } = null!;

    [Inject]
    private FlySystem FlySystem { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    public async Flow Play(
        AnimationData request, FlowSource? awaiter, FlowSource completion, int order, CancellationToken token)
    {
        if (awaiter is not null)
        {
            await awaiter.Flow;
        }

        // Taken after the wait, so a queued flight doesn't hold it yet, and released however the
        // flight ends.
        using var shown = Attention.Hold();
        await Play(order, request, token);
        completion.TrySetResult();
    }

    public void Dispose()
    {
        _pool.Destroy();
        FlySystem.Uninstall(this);
    }

    [Inject]
    private void Initialize() => FlySystem.Install(this);

    private async Flow Play(int order, AnimationData request, CancellationToken token)
    {
        var source = request.Source;
        var start = request.Container.ToLocal(source.Position);
        // Without a projectile this returns normally, so the flight counts as arrived and whoever
        // waits for it goes on.
        if (await _pool.Spawn(request.Projectile, request.Container, start, token) is not { } projectile)
        {
            return;
        }

        // From here on the projectile belongs to this flight, and arrival, cancellation and errors
        // all lead to its return.
        try
        {
            var place = projectile.Transform;
            place.SetLast();
            // The source is read again, as it may have moved while the spawn was awaited.
            place.Position = source.Position;
            place.Euler = source.EulerAngles;
            place.LocalScale = source.LocalScale;
            var target = await Prepare(projectile, order, request, token);
            foreach (var step in request.SwarmConfig.Animations)
            {
                // The end of a step becomes the source of the next, so steps that reckon from
                // their source build on one another.
                source = await PlayData(request.Index, step, place, source, target, token);
            }
        }
        finally
        {
            GiveBack(projectile);
        }
    }

    /// <summary>Dresses the projectile for its flight and says where it must go, so that what one sees of it arrives.</summary>
    private async Flow<ILerpAnimatorTarget> Prepare(
        SceneObject projectile, int order, AnimationData request, CancellationToken token)
    {
        if (projectile.Get<IFlyItem>() is not { } item)
        {
            return request.Target;
        }

        if (request.OverrideIcon)
        {
            item.SetIcon(await request.ItemReference.LoadItemIcon(token));
        }

        item.OnFlyStart();
        item.SetOrder(order);
        AudioManager?.PlaySound(item.FlySound, token);
        // The sum is worked out whenever the function is called, not once here, so a moving target
        // is followed. A target at (100, 50) with a visual center of (0, -20) sends the projectile
        // to (100, 30).
        return new LerpAnimatorFuncTarget(() => request.Target.Position + item.GetVisualCenter());
    }

    /// <summary>Flies one step and gives back where it ended, which is where the next one begins.</summary>
    private async Flow<ILerpAnimatorTarget> PlayData(
        int index,
        IAnimationData step,
        Transform projectile,
        ILerpAnimatorTarget source,
        ILerpAnimatorTarget target,
        CancellationToken token)
    {
        // These three kinds of step work out an end of their own; any other goes to the final
        // target.
        var end = step switch
        {
            DropAnimation drop => drop.GetTarget(source),
            CenterVelocityAnimation push => push.GetTarget(projectile, source),
            OppositeTargetVelocityAnimation push => push.GetTarget(source, target),
            _ => target,
        };
        // A Delay of 0.1 lets index 0 start at once and index 3 after 0.3, while a fixed delay is
        // the same for the whole pack.
        var delay = step.FixedDelay ? step.Delay : step.Delay * index;
        var effect = EffectsManager.Play((step as LootAnimation)?.EffectKey ?? EffectKey.None, projectile, token);
        using var animator = new LerpAnimator { Animation = step.Animation };
        try
        {
            await animator.Play(new LerpAnimatorData(projectile, end, delay), local: false, token);
        }
        catch (OperationCanceledException)
        {
            // Whatever the effect still shows goes at once, and the rethrow keeps later steps from
            // running and the completion from being resolved.
            effect.Kill();
            throw;
        }

        // The effect followed the projectile, which now flies on or returns to the pool, so it is
        // pinned to the end point first. Nobody waits for it to fade, and the next step begins
        // meanwhile.
        effect.SetTarget(end.Position).Complete().SafeForget();
        return end;
    }

    private void GiveBack(SceneObject projectile)
    {
        // It may have gone with its scene.
        if (projectile.IsAlive())
        {
            projectile.Transform.Reset();
            _pool.Despawn(projectile);
        }
    }
}
