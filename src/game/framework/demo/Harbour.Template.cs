/*
 * Builds a furnished harbour in one static call. Build makes the object with its grid and this
 * component, has IslandGround lay s_ground, and then adds the standing objects, two walkers, the
 * sound and the sparkles. On the way it fills the private fields that TryPut works with, so a
 * harbour is ready for it only once Build is through. Positions are written in cells and become
 * world points through Place.Of.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Maps;

namespace Game.Demo;

public sealed partial class Harbour
{
    // Written like the maps of real places, and all other places here are counted in its cells.
    private static readonly string[] s_ground =
    [
        "cccccc.............ccc",
        "ccccc.................",
        "cc..wwwwwwwwwwwwwwww..",
        "cc..wwwwwwwwwwwwwwww..",
        "cc..wwsswsSsssssswww..",
        "cc..wwsssgggggggssww..",
        "c.~.wwssgggpggGggsww..",
        "....wwssgggpgggggsww..",
        "..wwwwsggGgpgggggsww..",
        "..wwwwsggggpgggggsww..",
        "c.wwwwspppppggggGsww..",
        "..wwwwsggggpgggggsww..",
        "....wwsgGggpgggggsww..",
        "....wwSggggpggggGsww..",
        "cc..wwsssggggggggsww..",
        "c...wwwsssssssSsswww..",
        "c..~wwwwwwwwwwwwwwww..",
        "c...wwwwwwwwwwwwwwww.c",
        "ccc.................cc",
        "ccc................ccc",
    ];

    /// <summary>
    /// The order of the entries doesn't decide what hides what, as Stand takes each sorting order
    /// from the world Y. Build puts map/objects/ before each name.
    /// </summary>
    private static readonly (string Picture, float X, float Y)[] s_objects =
    [
        ("lighthouse_2", 7.5f, 14), ("cottage_3", 14, 10), ("workshop", 14, 6), ("smokehouse", 12.5f, 13.5f),
        ("market_stall", 9, 6.5f), ("wreck", 7.4f, 4), ("well", 11.8f, 6), ("order_board", 12.4f, 11.4f),
        ("signpost", 12, 10), ("tree_pine", 10, 14.6f), ("tree_pine", 16.6f, 12.6f), ("tree_round", 16.8f, 8.4f),
        ("tree_round", 15, 14.8f), ("beehive", 7.4f, 7.4f), ("chest_closed", 6.2f, 7), ("rock_small", 6, 10),
        ("driftwood", 6, 12.6f), ("bush", 9.8f, 11.2f), ("berry_bush_3", 9, 12), ("berry_bush_2", 8, 12),
        ("grass_tuft", 10.6f, 13.2f), ("rowing_boat", 3.2f, 6),
    ];

    public static SceneObject Build()
    {
        var island = new SceneObject("Harbour");
        island.Add<TileGrid>();
        var harbour = island.Add<Harbour>();
        var ground = new IslandGround(s_ground);
        ground.Lay(island);
        harbour._bounds = ground.Bounds;
        // This looks below the island for the sand map, so it has to follow Lay. TryPut refuses
        // points where this map has no tile.
        harbour._land = island.Transform.Find("ground/sand")!.SceneObject.Get<TileMap>()!;

        foreach (var (picture, x, y) in s_objects)
        {
            harbour.Stand("map/objects/" + picture, Place.Of(new Vector2(x, y)));
        }

        // Naming (11, 9) twice keeps each listed leg along one axis; without the second, the list
        // would lead slantwise from (7, 9) to (11, 13).
        harbour.AddWalker("keeper", new(11, 9), new(7, 9), new(11, 9), new(11, 13));
        harbour.AddWalker("carpenter", new(11, 7), new(11, 5), new(10, 5));
        harbour._sound = island.Add(new AudioSource { Clip = SoundStore.Find("merge_items") });
        harbour._sparkles = harbour.AddSparkles();
        return island;
    }

    /// <summary>
    /// Takes its stops in cells and needs at least one: the figure is placed at way[0], which
    /// throws on an empty list.
    /// </summary>
    private void AddWalker(string person, params Vector2[] stops)
    {
        var motions = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        var figure = Figure.Create(person, "map/characters/" + person, motions).SceneObject;
        var way = Array.ConvertAll(stops, Place.Of);
        Place.Put(figure, SceneObject, way[0]);
        figure.Add(new Stroll { Way = way });
    }

    /// <summary>
    /// The emitter doesn't play when enabled but waits for TryPut, which moves it half a unit above
    /// the new thing and then calls Play. One emitter serves the whole harbour.
    /// </summary>
    private ParticleEmitter AddSparkles()
    {
        var sparkles = new SceneObject("Sparkles").Add(new ParticleEmitter
        {
            PlaysWhenEnabled = false,
            SortingLayer = SortingLayer.Middleground,
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 9,
            Life = new Between(0.5f, 0.8f),
            Speed = new Between(2.5f, 4),
            Gravity = 4,
            Size = new Between(0.5f, 0.8f),
            SizeOverLife = [0.5f, 1, 0.8f, 0],
        });
        sparkles.Transform.SetParent(Transform);
        return sparkles;
    }
}
