/*
 * Runs the departure of a verified object as one flow over many frames: it waits for an object
 * that must go first, then for the character, plays sound and destroy reaction, releases the
 * reward and calls Remove. Two tokens steer it: _leaving belongs to the location, the inherited
 * CancellationToken to the system.
 */
using Game.Expedition.Characters;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Location;
using Game.TamselECS;
using Game.UI;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets a used object leave well: when somebody has come and done the work, with all that it gives.</summary>
public sealed class RunDestroyAnimationSystem(
    CharactersManager charactersManager,
    InteractionSoundManager interactionSoundManager,
    ILocationContext locationContext,
    Attention attention)
    : RemovalSystem
{
    private readonly CancellationToken _leaving = locationContext.CancellationTokenSource?.Token ?? default;

    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionVerified>()
        .Exclude<MultipleEntity>().Exclude<InProcess>().Exclude<IsPermanent>().Exclude<Busy>().Exclude<NoAnimation>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Keeps the object from departing twice. The reward, upgrade and destroy systems exclude
        // Busy too, so they have to come before this one.
        entity.Add<Busy>();
        Leave(entity, mapEntity).SafeForget();
    }

    private async Flow Leave(Entity entity, IEntity mapEntity)
    {
        if (entity.TryGet<LeavesAfter>(out var order) && order.First is { IsDestroyed: false } first)
        {
            await Flow.WaitUntil(() => first.IsDestroyed, _leaving);
        }

        // Taken after the wait for the other object, and let go on every way out of this method.
        using var shown = attention.Hold();
        await WaitForCharacter(entity, mapEntity);

        // Fingers must not disturb what is leaving.
        mapEntity.BlocksRaycasts = false;
        interactionSoundManager.Play(mapEntity, _leaving);
        if (mapEntity.TryGetProperty<DestroyReaction>(out var reaction))
        {
            using var either = CancellationTokenSource.CreateLinkedTokenSource(_leaving, CancellationToken);
            await reaction.Execute(mapEntity.SceneObject, either.Token);
        }

        // Only the system's own token ends the departure here; a cancelled _leaving alone doesn't
        // keep the reward or the removal back.
        if (CancellationToken.IsCancellationRequested)
        {
            return;
        }

        if (entity.Has<VisualRewardGrantDelay>())
        {
            // Whoever counts the delay must have seen it.
            await Flow.NextFrame(CancellationToken);
        }
        else
        {
            ReleaseReward(entity);
        }

        await Remove(entity, mapEntity);
    }

    private async Flow WaitForCharacter(Entity entity, IEntity mapEntity)
    {
        if (!entity.TryGet<WaitCharacter>(out var wait))
        {
            return;
        }

        // Work with a duration has already run as a process, so nobody is awaited and the
        // character's jobs on this object are cancelled. With a duration of 0 the arrival itself
        // is awaited, under a mark.
        if (entity.TryGet<InteractionTime>(out var time) && time.Duration > 0)
        {
            charactersManager.GetCharacter(wait.InstanceId)?.CancelJobs(mapEntity);
        }
        else if (wait.CompletionSource is { } arrival && !_leaving.IsCancellationRequested)
        {
            using var mark = new TakenMark(mapEntity);
            await arrival.Flow.AttachToken(_leaving);
        }

        entity.Remove<WaitCharacter>();
    }
}
