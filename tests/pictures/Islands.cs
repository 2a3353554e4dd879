/*
 * Visits three places in one game and takes three pictures of each: as entered, the whole map, and
 * the map without its fog. Before that, SaveReactions films how things on the first island
 * respond; after it, SaveMoth films the moth in the last place visited. Enter and LiftFog also
 * serve other picture sets. The code works on the map of whichever place is current, so the order
 * of the calls decides what is seen.
 */
using System.Numerics;
using Core.GameState;
using Driver;
using Engine.Drawing;
using Engine.Platform;
using Engine.Scenes;
using Game.Core;
using Game.Expedition;
using Game.Expedition.Entities.Reactions;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Location.Actions;
using Game.Location.CameraControl;
using Game.Meta;
using Game.TamselECS;
using Game.UI.Transition;
using Shared.TaskUtils;
using SkiaSharp;

/// <summary>Each place as the player first sees it, all of it at once, and without its fog.</summary>
internal static class Islands
{
    public static void Save(string folder)
    {
        using var game = new HeadlessHost(Story.StartWithout);
        game.Until(() => game.Services.Question is not null);
        game.Services.Answer(0);
        game.Until(() => Application.Current.Tags.GetValueOrDefault("MState") == "CoreState");
        SaveReactions(game, folder);
        foreach (var id in new[] { "P_001PE", "M_001ML", "P_002MM" })
        {
            Enter(game, id);
            game.SavePicture(Path.Combine(folder, $"island_{id}.png"));
            var map = Get<IExpeditionContext>().Model!.Map!;
            LookAtAll(map.Bounds);
            game.Frames(1);
            // The camera is set a second time because the frame in between lets the game react to
            // the new view and perhaps move it.
            LookAtAll(map.Bounds);
            game.SavePicture(Path.Combine(folder, $"island_{id}_all.png"));
            LiftFog();
            game.Frames(2);
            LookAtAll(map.Bounds);
            game.SavePicture(Path.Combine(folder, $"island_{id}_bare.png"));
        }

        // Has to follow the loop: the moth lives in P_002MM, the last place entered.
        SaveMoth(game, folder);
    }

    /// <summary>It rests, comes when somebody taps near it, and answers a tap.</summary>
    private static void SaveMoth(HeadlessHost game, string folder)
    {
        var map = Get<IExpeditionContext>().Model!.Map!;
        // Single demands exactly one such entity and throws on none or on two.
        var moth = map.Entities.Single(entity => entity.Tags.Contains("Moth"));
        // Copied with ToArray because RemoveEntity changes the collection that is being read.
        foreach (var obstacle in map.Entities.Where(entity => entity.Tags.Contains("Hole") || entity.Tags.Contains("Thicket")).ToArray())
        {
            map.RemoveEntity(obstacle);
        }

        var camera = Get<CameraController>();
        // The zoom is not awaited. It takes 0.3 seconds, and the half second played next lets it
        // run out before the scroll begins.
        camera.ZoomAsync(5, duration: 0.3f).SafeForget();
        game.Seconds(0.5);
        camera.ScrollToAsync(moth.WorldPosition, duration: 0.3f).SafeForget();
        game.Seconds(0.5);
        Save("rests");
        game.Tap(game.PointOf(moth.SceneObject) + new Vector2(-170, 85));
        Save("comes");
        // The point is asked for anew, since the moth has moved since the last tap.
        game.Tap(game.PointOf(moth.SceneObject) + new Vector2(0, -40));
        Save("answers");

        void Save(string what) =>
            global::Strip.Save(game, Path.Combine(folder, $"island_moth_{what}.png"), SKRectI.Create(500, 200, 600, 500), 20);
    }

    private static void SaveReactions(HeadlessHost game, string folder)
    {
        Enter(game, "P_001PE");
        // The order matters for the tree: it yields, shines and trembles before ShrinkAway makes
        // it vanish.
        Strip("tree_yields", "P_001PE_Tree", new Squash());
        Strip("tuft_yields", "P_001PE_Tuft", new Squash());
        Strip("tree_shines", "P_001PE_Tree", new Glow());
        // An endless reaction does no harm to the flow, because Film stops after its number of
        // pictures and does not wait for the reaction to end.
        Strip("tree_trembles", "P_001PE_Tree", new Shake { IsEndless = true });
        Strip("crate_grows", "P_001PE_TideCrate", new Grow());
        Strip("tree_goes", "P_001PE_Tree", new ShrinkAway());
        Strip("wreck_goes", "P_001PE_Wreck", new ShrinkAway());
        Strip("cloud_lifts", "P_001PE_Cloud_2", new Disperse(), pictures: 20, reach: 350);

        // What becomes of the hut would hide in the cloud that has only looked gone until now.
        var map = Get<IExpeditionContext>().Model!.Map!;
        map.RemoveEntity(map.Entities.First(entity => entity.SceneObject.Name == "P_001PE_Cloud_2"));
        var hut = map.Entities.First(entity => entity.EntityConfig.Id == "P_001PE_Shelter_01");
        Film("hut_gets_its_roof", hut.SceneObject, () => Get<IEcsController>().GetEntity(hut.InstanceId).Add<InteractionVerified>(), 25, 200);

        void Strip(string name, string thing, IAction reaction, int pictures = 10, int reach = 130)
        {
            var target = game.Find(thing);
            Film(name, target, () => reaction.Execute(target).SafeForget(), pictures, reach);
        }

        void Film(string name, SceneObject target, System.Action start, int pictures, int reach)
        {
            // Measured before the reaction starts, so the frame stays where the thing stood even
            // if it shrinks or leaves.
            var middle = game.PointOf(target);
            start();
            var part = new SKRectI((int)middle.X - reach, (int)middle.Y - reach, (int)middle.X + reach, (int)middle.Y + reach);
            // Keeps the square inside the window: with the middle at x = 100 and a reach of 130,
            // the left edge of -30 becomes 0 and the strip is 230 wide.
            part.Intersect(new SKRectI(0, 0, 1600, 900));
            global::Strip.Save(game, Path.Combine(folder, $"island_{name}.png"), part, pictures);
            game.Seconds(1);
        }
    }

    private static void LookAtAll(Engine.Scenes.Bounds map)
    {
        Camera.Main!.Transform.Position = new Vector3(map.Center, 0);
        // Size is half of the height in view, so a map 40 units high needs 20. The width plays no
        // part in it.
        Camera.Main.Size = map.Size.Y / 2;
    }

    public static void LiftFog()
    {
        var map = Get<IExpeditionContext>().Model!.Map!;
        // Removes clouds and two zones of the home map by id. Where a place has none of them,
        // nothing happens.
        foreach (var cloud in map.Entities.Where(entity => entity.EntityConfig.Id is "G_000SH_Cloud" or "M_001ML_Zone_1" or "M_001ML_Zone_2").ToArray())
        {
            map.RemoveEntity(cloud);
        }
    }

    /// <summary>
    /// Expects a game that has reached its first place. P_001PE is where a new game begins, so for
    /// that id there is nothing to enter and the method just waits; home has a state of its own,
    /// and other ids go through LocationManager.
    /// </summary>
    public static void Enter(HeadlessHost game, string id)
    {
        var states = Get<IGameStateManager>();
        game.Until(() => game.TryFind("InitialLoadingScreen") is null);
        game.Seconds(1);
        if (id == "M_001ML")
        {
            states.Enter<MetaState, DefaultTransition>().SafeForget();
        }
        else if (id != "P_001PE")
        {
            states.Enter<CoreState, DefaultTransition>(Get<LocationManager>().Get(id)).SafeForget();
        }

        // The transition is not awaited above, so these seconds let it finish before the caller
        // looks at the map.
        game.Seconds(4);
    }
}
