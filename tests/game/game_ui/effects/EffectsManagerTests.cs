/*
 * Checks where effects appear, what they follow and when their views go away. The constructor
 * registers three effects whose assets come from the nested Flash and Ring templates, found
 * through an asset store for this assembly. Tests play them at _thing or at a fixed point, let
 * frames pass and look at the EffectView objects that Views finds in the scene.
 */
using System.Numerics;
using Core.Common.Components;
using Engine.Assets;
using Engine.Scenes;
using Game.Effects;
using Game.Effects.Model;
using Game.Effects.View;
using Game.FlyItems;

public sealed class EffectsManagerTests : GameFixture
{
    private readonly EffectsManager _effects = new();
    private readonly Transform _thing;

    public EffectsManagerTests()
    {
        _thing = LoadedScenes.Current.Active.Create("Thing").Transform;
        // Has to be set before the settings below are built, as Reference looks up each Guid in
        // the catalogue of the current store.
        AssetStore.Current = new AssetStore("", GetType().Assembly);
        _effects.Initialize();
        // Merge ends by itself after the 0.5 s of Flash, while the highlight stays until it is
        // killed or cleared. The trail uses Ring as well, but lasts one more second after
        // Complete.
        _effects.Register(new EffectSettings
        {
            Effects =
            [
                new SimpleEffectData { Key = EffectKey.Merge, Asset = Reference("Flash") },
                new SimpleEffectData { Key = EffectKey.MergeHighlight, Asset = Reference("Ring") },
                new TrailEffectData { Key = EffectKey.ItemsTrailFly, Asset = Reference("Ring"), CompleteDuration = 1 },
            ],
        });
    }

    private static IEnumerable<Transform> Views =>
        LoadedScenes.Current.FindAll<EffectView>().Select(view => view.Transform);

    public override void Dispose()
    {
        AssetStore.Current = null!;
        base.Dispose();
    }

    [Fact]
    public void What_there_is_no_effect_for_is_over_before_it_begins()
    {
        // In both cases the caller gets an effect that is already complete, so waiting for it
        // can't hang. None is a silent wish for nothing; a key without settings also reports an
        // error.
        Assert.True(_effects.Play(EffectKey.None, _thing).Completion.IsCompleted);
        Assert.Empty(Errors);

        Assert.True(_effects.Play(EffectKey.ChestWood, _thing).Completion.IsCompleted);
        Assert.Equal(["There's no registered effect with key ChestWood"], Errors);
    }

    [Fact]
    public void A_projectile_is_held_by_its_visible_middle()
    {
        var projectile = LoadedScenes.Current.Active.Create("Projectile");
        var icon = LoadedScenes.Current.Active.Create("Icon").Transform;
        icon.SetParent(projectile.Transform);
        icon.LocalPosition = new Vector3(0, 1, 0);
        projectile.Add(new UIFlyItem { View = icon });
        var follower = projectile.Add<FlyTransformFollower>();
        _thing.LocalScale = new Vector3(3);
        _thing.LocalPosition = new Vector3(5, 5, 0);

        follower.SetTarget(_thing);

        // The icon sits 1 above the projectile's origin, so the origin has to stop below the
        // target for the icon to meet it. The target's scale of 3 must not spoil that shift.
        Assert.Equal(new Vector3(5, 5, 0), icon.Position);
    }

    [Fact]
    public void An_effect_ends_when_its_time_is_over()
    {
        var effect = _effects.Play(EffectKey.Merge, _thing);
        // The 0.5 s of Flash are 30 frames: at frame 29 the effect still plays, at frame 31 its
        // view has gone.
        Frames(29);
        Assert.True(effect.IsActive(EffectKey.Merge));
        Assert.Single(Views);

        Frames(2);
        Assert.True(effect.Completion.IsCompleted);
        Assert.Empty(Views);
    }

    [Fact]
    public void An_effect_stays_where_its_object_has_gone()
    {
        _thing.Position = new Vector3(2, 3, 0);
        _effects.Play(EffectKey.MergeHighlight, _thing);
        // The view must not go down with the object; it stays at the last position that the object
        // had.
        _thing.SceneObject.Destroy();
        Frames(2);
        Assert.Equal([new Vector3(2, 3, 0)], Views.Select(view => view.Position));
    }

    [Fact]
    public void An_effect_follows_its_object_until_it_is_killed_there()
    {
        _effects.Play(EffectKey.MergeHighlight, _thing);
        _effects.Play(EffectKey.MergeHighlight, new Vector3(9, 9, 0));
        _thing.Position = new Vector3(2, 3, 0);
        Frames(1);
        Assert.Equal([new Vector3(2, 3, 0), new Vector3(9, 9, 0)], Views.Select(view => view.Position));

        // Both effects share the key, so the target decides: only the one played at _thing goes,
        // and the one at the fixed point stays.
        _effects.Kill(EffectKey.MergeHighlight, _thing);
        Assert.Equal([new Vector3(9, 9, 0)], Views.Select(view => view.Position));
    }

    // The map isn't drawn while a screen covers it.
    [Fact]
    public void An_effect_is_seen_with_what_it_plays_at()
    {
        var button = SceneObject.ForCanvas("Button");
        LoadedScenes.Current.Active.Add(button);
        _effects.Play(EffectKey.MergeHighlight, button.Transform);
        _effects.Play(EffectKey.MergeHighlight, _thing);
        // No frame has passed, so the layer must be taken over from the target within Play itself.
        Assert.Equal([Layer.UI, Layer.Default], Views.Select(view => view.SceneObject.Layer));
    }

    [Fact]
    public void A_trail_stays_for_a_while_where_its_object_was()
    {
        var effect = _effects.Play(EffectKey.ItemsTrailFly, _thing);
        Frames(1);
        // Complete lets go of the object: it moves to (5, 0, 0) while the trail stays at zero.
        // CompleteDuration is 1 s, or 60 frames, so the view is there after 50 and gone after 65.
        effect.Complete();
        _thing.Position = new Vector3(5, 0, 0);
        Frames(50);
        Assert.Equal(Vector3.Zero, Views.Single().Position);

        Frames(15);
        Assert.Empty(Views);
    }

    [Fact]
    public void A_state_takes_all_views_along_and_the_next_one_can_play_again()
    {
        var effect = _effects.Play(EffectKey.MergeHighlight, _thing);
        _effects.Clear();
        Assert.Empty(Views);

        // This effect has already lost its view to Clear, so killing it now must do no harm. After
        // the second Initialize the settings are still known, as Play works without another
        // Register.
        effect.Kill();
        _effects.Initialize();
        _effects.Play(EffectKey.MergeHighlight, _thing);
        Assert.Single(Views);
        Assert.Empty(Errors);
    }

    private static AssetReference<SceneObject> Reference(string name) =>
        new(AssetStore.Current.Catalogue.Find("Assets/Test/" + name)!.Guid);

    [Template("Assets/Test/Flash")]
    private static class Flash
    {
        /// <summary>
        /// This duration alone ends the effect; nobody has to call Kill or Complete.
        /// </summary>
        public static SceneObject Build() => CreateView(duration: 0.5f);
    }

    [Template("Assets/Test/Ring")]
    private static class Ring
    {
        /// <summary>
        /// A duration of 0 means no end of its own, not an end at once.
        /// </summary>
        public static SceneObject Build() => CreateView(duration: 0);
    }

    private static SceneObject CreateView(float duration)
    {
        var view = new SceneObject("View");
        view.Add<TransformFollower>();
        view.Add(new EffectView { Duration = duration });
        return view;
    }
}
