/*
 * Gives the loot of verified objects and decides when its flight may begin. The reward systems
 * differ only in the component they read; InteractionLootManager applies the loot and, if there
 * was room, adds an Animation. WaitShowingRewardSystem reacts to that component and completes its
 * source after the object's delay.
 */
using Game.Location;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Gives the reward of one class that an object may have.</summary>
public abstract class RewardSystem<TReward> : ReactiveSystem
    where TReward : class, ILootComponent
{
    [Inject]
    private InteractionLootManager InteractionLootManager { get; set; } = null!;

    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionVerified>().Include<TReward>().Exclude<InProcess>().Exclude<Busy>();

    protected override void Execute(Entity entity) => InteractionLootManager.GiveLoot(entity, entity.Get<TReward>());
}

public sealed class GiveRewardSystem : RewardSystem<InteractionReward>;

public sealed class GiveComplexRewardSystem : RewardSystem<InteractionComplexReward>;

/// <summary>Holds back the flight of a reward until the right moment of the work.</summary>
public sealed class WaitShowingRewardSystem(ILocationContext locationContext) : ReactiveSystem
{
    private readonly CancellationToken _leaving = locationContext.CancellationTokenSource?.Token ?? default;

    /// <summary>
    /// WaitCharacter is excluded so that the delay doesn't run while somebody is still on the way;
    /// RunDestroyAnimationSystem removes it after the arrival.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<Animation>().Include<VisualRewardGrantDelay>()
        .Exclude<MultipleEntity>().Exclude<InProcess>().Exclude<NoAnimation>().Exclude<WaitCharacter>();

    protected override void Execute(Entity entity) =>
        Release(entity.Get<Animation>(), entity.Get<VisualRewardGrantDelay>().Delay).SafeForget();

    private async Flow Release(Animation animation, float delay)
    {
        await Flow.Delay(delay, _leaving);
        // The source is null for an object that stays, and then there is nothing to release.
        animation.CompletionSource?.TrySetResult();
    }
}
