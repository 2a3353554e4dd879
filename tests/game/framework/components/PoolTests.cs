/*
 * Checks how Pool lends scene objects by key and takes them back. Spawn builds an object from the
 * template for the key, or reuses a returned one, and Despawn returns it. The constructor points
 * AssetStore.Current at this assembly, so that the template classes below are found. Results are
 * read without running frames, as these spawns finish at once.
 */
using System.Numerics;
using Core.Common.Components;
using Engine.Assets;
using Engine.Scenes;

public sealed class PoolTests : GameFixture
{
    private const string Ball = "Assets/Test/Ball";

    private readonly Pool _pool = new();

    public PoolTests() => AssetStore.Current = new AssetStore("", GetType().Assembly);

    /// <summary>
    /// Creates a new object at each read, so a test that compares the parent must keep it in a
    /// variable.
    /// </summary>
    private static Transform Parent => LoadedScenes.Current.Active.Create("Parent").Transform;

    [Fact]
    public void A_returned_object_is_lent_again_last_in_first_out()
    {
        var (first, second) = (Spawn(), Spawn());
        Assert.Equal(("Ball (1)", "Ball (2)"), (first.Name, second.Name));

        _pool.Despawn(first);
        _pool.Despawn(second);
        // The repeated return must be ignored. Otherwise second would be in the pool twice and be
        // lent again where first is expected.
        _pool.Despawn(second);

        Assert.False(second.IsActiveSelf);
        var parent = Parent;
        Assert.Same(second, _pool.Spawn(Ball, parent, new Vector3(1, 2, 0)).Result);
        Assert.Equal((parent, new Vector3(1, 2, 0), true), (second.Transform.Parent, second.Transform.LocalPosition, second.IsActive));
        Assert.Same(first, Spawn());
        Assert.Equal("Ball (3)", Spawn().Name);
    }

    [Fact]
    public void A_pooled_object_that_somebody_destroyed_is_skipped()
    {
        var (first, second) = (Spawn(), Spawn());
        _pool.Despawn(first);
        _pool.Despawn(second);

        second.Destroy();

        Assert.Same(first, Spawn());
    }

    [Fact]
    public void Clearing_frees_only_what_nobody_has_and_numbers_go_on()
    {
        var (lent, pooled) = (Spawn(), Spawn());
        _pool.Despawn(pooled);

        _pool.Clear(Ball);

        Assert.Equal((false, true), (lent.IsDestroyed, pooled.IsDestroyed));
        // Numbers count the objects built, not those alive, so the next one is 3 although one of
        // the two is gone.
        Assert.Equal("Ball (3)", Spawn().Name);
    }

    [Fact]
    public void An_object_goes_back_to_where_it_came_from_and_a_stranger_is_destroyed()
    {
        var (stranger, adopted) = (new SceneObject("stranger"), LoadedScenes.Current.Active.Create("adopted"));

        _pool.Insert(Ball, adopted);
        new Pool().Despawn(stranger);

        Assert.True(stranger.IsDestroyed);
        Assert.Same(adopted, Spawn());
        // A different pool is asked on purpose: the object still returns to the pool it was
        // inserted into, while the stranger, which belongs to none, is destroyed.
        new Pool().Despawn(adopted);
        Assert.Same(adopted, Spawn());
    }

    [Fact]
    public void Nothing_is_lent_without_a_key_after_a_cancellation_or_after_the_end()
    {
        // Leaves an object ready in the pool, so the null results cannot come from a lack of
        // objects.
        _pool.Despawn(Spawn());

        Assert.Null(_pool.Spawn(null, Parent).Result);
        Assert.Null(_pool.Spawn(Ball, Parent, new CancellationToken(canceled: true)).Result);
        _pool.Destroy();
        Assert.Null(_pool.Spawn(Ball, Parent).Result);
    }

    [Fact]
    public void An_object_that_is_ready_only_after_the_end_of_its_pool_is_destroyed()
    {
        PoolEnder.Pool = _pool;

        // The parent is null because reading Parent would add a root and spoil the check that the
        // scene is empty.
        Assert.Null(_pool.Spawn("Assets/Test/PoolEnder", null).Result);
        Assert.Empty(LoadedScenes.Current.Active.Roots);
    }

    private SceneObject Spawn() => _pool.Spawn(Ball, Parent).Result!;

    [Template(Ball)]
    public static class BallTemplate
    {
        public static SceneObject Build() => new("Ball");
    }

    [Template("Assets/Test/PoolEnder")]
    public static class PoolEnder
    {
        public static Pool? Pool { get; set; }

        /// <summary>
        /// Ends the pool in the middle of its own Spawn, so the object is finished only when the
        /// pool is already destroyed.
        /// </summary>
        public static SceneObject Build()
        {
            Pool!.Destroy();
            return new SceneObject("late");
        }
    }
}
