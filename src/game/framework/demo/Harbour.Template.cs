using Engine.Assets;
using Engine.Audio;
using Engine.Drawing;
using Engine.Motion;

namespace Game.Demo;

public sealed partial class Harbour
{
    private static readonly (string Picture, float Column, float Row)[] s_decals =
    [
        ("flowers", 5, 5.3f), ("flowers", 10.4f, 11.2f), ("flowers", 6.6f, 10.6f), ("flowers", 11.3f, 3.7f),
        ("flowers", 8.9f, 3.8f), ("patch_light", 6, 10.2f), ("patch_dark", 10, 5.1f), ("shells", 2.2f, 9.8f),
        ("shells", 11.2f, 13.2f), ("pebbles", 13.2f, 5.6f), ("wave_1", 4, 17.5f), ("wave_2", 9, 18), ("wave_1", 15, 16),
    ];

    private static readonly (string Picture, float Column, float Row)[] s_objects =
    [
        ("lighthouse_2", 3, 11.5f), ("cottage_3", 7, 5), ("workshop", 11, 5), ("smokehouse", 3.5f, 6.5f),
        ("market_stall", 10.5f, 10), ("wreck", 13, 11.6f), ("well", 11, 7.2f), ("order_board", 5.6f, 6.6f),
        ("signpost", 7, 7), ("tree_pine", 2.4f, 9), ("tree_pine", 4.4f, 2.4f), ("tree_round", 8.6f, 2.2f),
        ("tree_round", 2.2f, 4), ("beehive", 9.6f, 11.6f), ("chest_closed", 10, 12.8f), ("rock_small", 7, 13),
        ("driftwood", 4.4f, 13), ("bush", 5.8f, 9.2f), ("berry_bush_3", 5, 10), ("berry_bush_2", 5, 11),
        ("grass_tuft", 3.8f, 8.4f), ("rowing_boat", 11, 15.8f),
    ];

    public static SceneObject Build()
    {
        var island = new SceneObject("Harbour");
        island.Add<TileGrid>();
        var harbour = island.Add<Harbour>();
        harbour.LayGround();
        harbour.LayFog();
        foreach (var (picture, column, row) in s_decals)
        {
            harbour.Stand("map/ground/decal_" + picture, Place(column, row)).SortingLayer = SortingLayer.Ground;
        }

        foreach (var (picture, column, row) in s_objects)
        {
            harbour.Stand("map/objects/" + picture, Place(column, row));
        }

        harbour.AddWalker("keeper", (8, 8), (8, 12), (8, 8), (4, 8));
        harbour.AddWalker("carpenter", (10, 8), (12, 8), (12, 9));
        harbour._sound = island.Add(new AudioSource { Clip = SoundStore.Find("merge_items") });
        harbour._sparkles = harbour.AddSparkles();
        return island;
    }

    private void AddWalker(string person, params (float Column, float Row)[] stops)
    {
        var motions = AssetStore.Current.LoadNow<SkeletonData>("figures/people")!;
        var figure = Figure.Create(person, "map/characters/" + person, motions).SceneObject;
        figure.Transform.SetParent(Transform);
        figure.Add(new Walker { Stops = [.. stops.Select(stop => Place(stop.Column, stop.Row))] });
    }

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
