/*
 * Runs whole frames of the game loop, drawing included, over 2,000 sprites and a HUD. Setup gives
 * the loop the Draw method of a DrawingSurface, which `InWindow` puts in a window or in memory,
 * then fills the active scene and runs a first frame. Each benchmark ends in Quiet, which advances
 * the hand clock by a sixtieth of a second and runs one frame; the other two first move the
 * sprites or ask for a new sort.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Look;

/// <summary>What a whole frame with 2,000 sprites and a full HUD costs at 1600 x 900, in a window and in memory.</summary>
public class FrameBench
{
    private readonly List<Transform> _sprites = [];
    private readonly HandClock _clock = new();
    private float _step;

    [Params(false, true)]
    public bool InWindow { get; set; }

    [GlobalSetup]
    public void Setup()
    {
        Clock.Current = _clock;
        // The surface in memory looks up `Stage.Current` at each draw, so the new stage can be set
        // after this line.
        GameLoop.Current = new GameLoop { Draw = new DrawingSurface(InWindow).Draw };
        Stage.Current = new Stage();
        Screen.Resize(1600, 900);
        Rng.Seed(1);
        AddSprites(LoadedScenes.Current.Active);
        LoadedScenes.Current.Active.Add(BuildHud());
        // Takes the work of the very first frame out of the measurement.
        Quiet();
    }

    [Benchmark]
    public void Quiet()
    {
        _clock.Advance(1 / 60.0);
        GameLoop.Current.RunFrame();
    }

    [Benchmark]
    public void All_sprites_moving()
    {
        // Alternates between +0.013 and -0.013, so the sprites return to their places every second
        // call.
        _step = _step > 0 ? -0.013f : 0.013f;
        foreach (var sprite in _sprites)
        {
            sprite.LocalPosition += new Vector3(_step, _step, 0);
        }

        Quiet();
    }

    [Benchmark]
    public void All_sorted_anew()
    {
        Stage.Current.Resort();
        Quiet();
    }

    private void AddSprites(Scene scene)
    {
        scene.Create("Camera").Add<Camera>().Size = 10;
        // At least one picture has to match, or the indexing below fails on an empty array.
        var pictures = PictureStore.Names.Where(name => name.StartsWith("items/")).Select(PictureStore.Get).ToArray();
        for (var i = 0; i < 2000; i++)
        {
            var sprite = scene.Create("Sprite").Add<SpriteRenderer>();
            sprite.Picture = pictures[Rng.Range(0, pictures.Length)];
            // 2,000 sprites share 500 values, about four to each, so the sort also meets many
            // equal orders.
            sprite.SortingOrder = Rng.Range(0, 500);
            sprite.Transform.Position = new Vector3(Rng.Range(-17f, 17f), Rng.Range(-9f, 9f), 0);
            _sprites.Add(sprite.Transform);
        }
    }

    // Three counters, and on both sides a column of orders with a button each.
    private static Ui BuildHud()
    {
        var hud = Ui.New("HUD").Canvas();
        var counters = hud.Child("Counters").Dock(Edge.Top, 100, margin: 40).Horizontal(spacing: 120);
        foreach (var item in (string[])["energy", "coin", "lantern_oil"])
        {
            // The item's name serves twice: "coin" names the child and, as "items/coin", its
            // picture.
            counters.Child(item).Pill("items/" + item).Get<Label>().Text = "12 450";
        }

        foreach (var side in (Edge[])[Edge.Left, Edge.Right])
        {
            var orders = hud.Child("Orders").Dock(side, 460, margin: 160).Vertical(spacing: 30, stretch: true);
            for (var i = 0; i < 4; i++)
            {
                var order = orders.Child("Order").Size(0, 290).Card();
                order.Child("Name").Dock(Edge.Top, 70).Text("Harbour master", Sizes.CardTitle, Inks.Ink);
                // The two trays are 150 apart and 130 wide, which leaves a gap of 20 between them.
                order.Child("Tray").At(-75, 15).Size(130, 130).Inset().Child("Item").Size(110, 110).Icon("items/shells_5");
                order.Child("Tray").At(75, 15).Size(130, 130).Inset().Child("Item").Size(110, 110).Icon("items/garden_3");
                order.Child("Deliver").Dock(Edge.Bottom, 80, margin: 20).Button("ui/button_green")
                    .Child("Text").Fill().Text("Deliver", 36, Inks.White, new Rim(Inks.CounterRim));
            }
        }

        return hud;
    }
}
