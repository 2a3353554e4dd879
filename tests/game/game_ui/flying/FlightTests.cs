/*
 * Checks which transactions let projectiles fly, where they start and land, and when their flows
 * complete. Tests go in by two ways: Give sends a transaction whose context names the source,
 * while Flights.Play takes a request that Flight builds for a named swarm. Results are read by
 * counting projectiles, in Pool for flights over the screen and in Map.Container for flights over
 * the map, or from a list of what was heard.
 */
using System.Numerics;
using Core.Items;
using Engine.Assets;
using Engine.Drawing;
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;
using Game.FlyItems;
using Game.Items;
using Game.Lerp;

public sealed class FlightTests : FlightFixture
{
    [Fact]
    public void A_counter_that_is_hidden_in_the_middle_of_its_hop_has_its_size_again_when_it_comes_back()
    {
        Give(1, new PositionTransactionContext(default));
        var place = Counter.Element.Transform;
        // Waits until the coin has landed and the hop is under way; the limit of 300 frames turns
        // a missing hop into a failure instead of an endless loop.
        for (var frames = 0; place.LocalScale.X < 1.1f; frames++)
        {
            Assert.True(frames < 300, "The counter never hops");
            Frames(1);
        }

        // Hiding the parent cuts the hop off at a scale of at least 1.1, which must not remain
        // when the counter returns.
        place.Parent!.SceneObject.SetActive(false);
        Seconds(1);
        place.Parent.SceneObject.SetActive(true);
        Frames(2);
        Assert.Equal(1, place.LocalScale.X);
    }

    [Fact]
    public void Rewards_land_one_after_the_other_and_their_counter_hears_of_each_and_of_the_last()
    {
        var told = new List<string>();
        // The fixture's counter goes first, so that only the one built here can receive the coins.
        Counter.Element.Destroy();
        var counter = new Ui(Pool.SceneObject).Child("Counter").Element;
        var animator = counter.Add<Animator>();
        animator.State("Idle");
        animator.State("Last").On(FlyReactionBase.COMPLETE).Notify(new Ear(told));
        animator.State("Landed").On(FlyReactionBase.REACT).Notify(new Ear(told));
        counter.Add(new ItemAnchor { ItemReference = Coin });
        counter.Add(new FlyReaction { Animator = animator, ReactSfx = LandingBuilder.Sound, ItemReferences = [Coin] });
        // Writes into the same list as the Ears, which makes the order of sounds and states
        // comparable. It must be registered before InjectTree hands out dependencies.
        Container.AddInstance(new RecordingAudio(told));
        Container.InjectTree(counter);

        var context = new AnchorContext().AddAnchor(Coin, Coin.Guid);
        Give(25, context);
        Frames(2);
        // The number of projectiles isn't the number of coins: 25 coins fly as three.
        Assert.Equal(3, Projectiles(Pool.Transform));

        Seconds(2);
        var sound = $"PlaySound {LandingBuilder.Sound}";
        // Each of the three landings plays the sound before its state begins, and the last one
        // enters "Last" in place of "Landed".
        Assert.Equal([sound, "Landed", sound, "Landed", sound, "Last"], told);
        Assert.Equal(0, Projectiles(Pool.Transform));
        Assert.True(context.GetAnimationSource(Coin).IsCompleted);
    }

    [Fact]
    public void Flights_wait_for_the_animation_that_they_belong_to()
    {
        var animation = new FlowSource();
        // The context carries a flow that is still pending, so for a whole second nothing may take
        // off.
        Give(1, new PositionTransactionContext(Vector3.Zero, animation));
        Seconds(1);
        Assert.Equal(0, Projectiles(Map.Container));

        animation.TrySetResult();
        Frames(2);
        Assert.Equal(1, Projectiles(Map.Container));
    }

    [Fact]
    public void What_the_map_gives_flies_over_the_map_from_where_it_was()
    {
        Give(1, new LocationTransactionContext(new Vector3(3, 2, 0)));

        // No frame has passed since Give, so the projectile must already stand at its starting
        // point. Single also fails if there were more than one.
        var projectile = Map.Container.Children.Single();
        Assert.Equal(new Vector3(3, 2, 0), projectile.Position);
        Assert.NotNull(projectile.SceneObject.GetInChildren<SpriteRenderer>()!.Picture);
    }

    [Fact]
    public void What_is_spent_or_comes_from_nowhere_or_has_no_counter_does_not_fly()
    {
        // The five cases in turn: a negative amount, a context without a source, one without an
        // anchor, an anchor that doesn't exist, and a hidden counter. Each is passed over without
        // an error.
        Give(-2, new BasicTransactionContext());
        Give(2, new TransactionContext());
        Give(2, new AnchorContext());
        Give(2, new AnchorContext().AddAnchor(Coin, "nowhere"));
        Counter.Element.SetActive(false);
        Give(2, new BasicTransactionContext());

        Assert.Equal(0, Projectiles(Pool.Transform) + Projectiles(Map.Container));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_projectile_follows_a_counter_that_moves()
    {
        var flight = Flights.Play(Flight("Straight"));
        // The newest child of the pool is the projectile just started.
        var projectile = Pool.Transform.Children[^1];
        Seconds(0.3);
        Counter.At(500, -600);

        var last = Vector3.Zero;
        while (!flight.Flow.IsCompleted)
        {
            // Read before each frame, so last keeps the place from just before the flow completed
            // and not what becomes of the projectile afterwards.
            last = projectile.Position;
            Frames(1);
        }

        Assert.InRange(Vector3.Distance(last, Counter.Element.Transform.Position), 0, 0.1f);
    }

    // Counters wait for flights. One that breaks off in its last step has as good as arrived.
    [Theory]
    [InlineData("Straight", true)]
    [InlineData("OutOfTheScreen", false)]
    public void A_flight_that_is_broken_off_arrives_only_from_its_last_step(string swarm, bool arrives)
    {
        var flight = Flights.Play(Flight(swarm));
        // After four frames "Straight" is in its last step already and "OutOfTheScreen" is not.
        // Only the first one's flow completes when broken off; the other stays open even after 2
        // s.
        Frames(4);
        Flights.TerminateAll();
        Seconds(2);
        Assert.Equal(arrives, flight.Flow.IsCompleted);
        Assert.Equal(0, Projectiles(Pool.Transform));

        // TerminateAll must leave the system usable: a new flight of the same swarm arrives as
        // usual.
        var next = Flights.Play(Flight(swarm));
        Seconds(2);
        Assert.True(next.Flow.IsCompleted);
    }

    [Fact]
    public void A_second_burst_uses_the_views_of_the_first()
    {
        Give(25, new BasicTransactionContext());
        Seconds(2);
        var views = CountObjects();
        Give(25, new BasicTransactionContext());
        Seconds(2);
        Assert.Equal(views, CountObjects());

        // Inactive components count too, so views that are put away are included and any newly
        // built one would raise the number.
        static int CountObjects() => LoadedScenes.Current.FindAll<Component>(includeInactive: true).Count;
    }

    [Fact]
    public void Each_pack_is_offered_by_priority_until_somebody_takes_it()
    {
        var eager = new Taker(priority: -1) { Takes = false };
        Container.Get<FlyItemsSystem>().Register(eager);
        Give(1, new BasicTransactionContext());
        eager.Takes = true;
        Give(1, new BasicTransactionContext());

        // The taker is asked both times. It declines the first pack, which then flies as one
        // projectile, and takes the second, which adds none.
        Assert.Equal((2, 1), (eager.Asked, Projectiles(Pool.Transform)));
    }

    /// <summary>
    /// The counter shares the pool with the projectiles, so only active children with an IFlyItem
    /// count; finished ones that are merely switched off don't.
    /// </summary>
    private static int Projectiles(Transform container) => container.Children
        .Count(child => child.SceneObject.IsActive && child.SceneObject.Get<IFlyItem>() is not null);

    /// <summary>
    /// Starts from a fixed point but aims at the counter's transform, so the target can still move
    /// during the flight.
    /// </summary>
    private AnimationData Flight(string swarm)
    {
        Container.Get<SwarmsConfig>().FlyItems.TryGetItem(Coin, out var item);
        return new AnimationData
        {
            Container = Pool.Transform,
            Projectile = item.UIProjectile,
            SwarmConfig = AssetStore.Current.LoadNow<SwarmConfig>("Common/Flying/" + swarm)!,
            Source = new LerpAnimatorPointTarget(new Vector3(-3, -2, 0)),
            Target = new LerpAnimatorTransformTarget(Counter.Element.Transform),
        };
    }

    private sealed class Ear(List<string> told) : StateBehaviour
    {
        public override void OnEnter(Animator animator, AnimatorStateInfo state) => told.Add(state.Name);
    }

    private sealed class Taker(int priority) : IFlyItemSystem
    {
        public int Priority => priority;

        public int Asked { get; private set; }

        public bool Takes { get; set; }

        public bool Process(IPack pack, Transaction transaction, ref int order)
        {
            // Counted before the answer, so a declined pack shows up in Asked as well.
            Asked++;
            return Takes;
        }
    }
}
