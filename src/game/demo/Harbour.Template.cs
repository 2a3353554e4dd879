/*
 * Builds the demo island in code: the ground from a drawing in letters, then the objects, two
 * walkers, a sound and an emitter. DemoScene calls Build and adds the returned root to its scene,
 * where its Install later finds the Harbour and binds it. Build also fills the private fields that
 * the other half of the class uses without a null check: OnStart hands the bounds to the camera,
 * and TryPut needs the land, the sparkles and the sound. A Harbour added in any other way lacks
 * them.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Game.Expedition.Entities;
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

    // The cell at the lowest corner of each.
    private static readonly (string View, int X, int Y)[] s_objects =
    [
        ("Lighthouse", 7, 13), ("Cottage", 13, 9), ("Workshop", 13, 4), ("Smokehouse", 12, 13), ("Stall", 8, 6), ("Wreck", 7, 3),
        ("Well", 11, 6), ("OrderBoard", 12, 11), ("Signpost", 12, 9), ("Pine", 10, 14), ("Pine", 16, 12), ("Tree", 16, 8),
        ("Tree", 15, 14), ("Beehive", 7, 7), ("Chest", 6, 7), ("Rock", 6, 10), ("Driftwood", 6, 12), ("Bush", 9, 11),
        ("Berries", 9, 12), ("Berries", 8, 12), ("Tuft", 10, 13), ("Boat", 3, 5),
    ];

    public static SceneObject Build()
    {
        var island = new SceneObject("Harbour");
        island.Add<TileGrid>();
        var harbour = island.Add<Harbour>();
        var ground = new IslandGround(s_ground);
        ground.Lay(island);
        harbour._bounds = ground.Bounds;
        // Only after Lay is there a "ground/sand" to find. TryPut asks this map whether a cell has
        // land, so if the path no longer matches, Build fails here with a null reference.
        harbour._land = island.Transform.Find("ground/sand")!.SceneObject.Get<TileMap>()!;

        foreach (var (view, x, y) in s_objects)
        {
            harbour.Put(view, new Vector2(x, y));
        }

        // The first cell is also where the walker is put. The Keeper starts on (10, 9), goes to
        // (6, 9), and passes (10, 9) again on the way to (10, 13).
        harbour.AddWalker("Keeper", new(10, 9), new(6, 9), new(10, 9), new(10, 13));
        harbour.AddWalker("Carpenter", new(10, 7), new(10, 4), new(12, 4));
        harbour._sound = island.Add(new AudioSource { Clip = SoundStore.Find("merge_items") });
        harbour._sparkles = harbour.AddSparkles();
        return island;
    }

    /// <summary>Puts a map object on a cell, as designers have drawn it up in the folder "Demo".</summary>
    private SceneObject Put(string view, Vector2 cell)
    {
        // The name is part of the address: "Well" loads "Demo/Views/Well". A name without a view
        // ends Build with a null reference.
        var thing = AssetStore.Current.LoadNow<EntityView>("Demo/Views/" + view)!.Build();
        Place.Put(thing, SceneObject, Place.Of(cell));
        return thing;
    }

    /// <summary>
    /// Needs at least one cell, as cells[0] is read unchecked. Place.Of turns each cell into a
    /// point, the same way Put does.
    /// </summary>
    private void AddWalker(string person, params Vector2[] cells) =>
        Put(person, cells[0]).Add(new Stroll { Way = Array.ConvertAll(cells, Place.Of) });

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
        // It gets no position here, because TryPut moves this one emitter half a unit above each
        // new thing before it plays.
        sparkles.Transform.SetParent(Transform);
        return sparkles;
    }
}
