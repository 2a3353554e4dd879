using System.Diagnostics;
using System.Numerics;
using Driver;
using Engine.Drawing;
using Engine.Scenes;
using Game;

/// <summary>Moves maps of the real game as a player does, and prints the frames that took longest.</summary>
internal sealed class MovingMap
{
    private const float Nearest = 5;
    private const float Widest = 13;
    private const int Frames = 150;

    private readonly HeadlessHost _game;
    private readonly DrawingSurface _surface;

    private MovingMap(HeadlessHost game, DrawingSurface surface) => (_game, _surface) = (game, surface);

    public static void Measure()
    {
        var surface = new DrawingSurface(inWindow: true);
        using var game = new HeadlessHost(static () => GameProgram.Start());
        var map = new MovingMap(game, surface);
        Console.WriteLine($"{"",-30}{"worst frame",14}{"of it the game",18}{"median frame",14}{"CPU a frame",14}");

        map.Watch("start and entry", 700, frame =>
        {
            if (game.Services.Question is not null)
            {
                game.Services.Answer(0);
            }
        });
        map.Move("24 x 24", new Vector2(0, 15), width: 12);

        LoadedScenes.Current.Active.Find<TileGrid>()!.SceneObject.Destroy();
        LoadedScenes.Current.Active.Add(BigIsland.Build());
        map.Watch("60 x 60, first look", 30, _ => Look(new Vector2(0, 38), 9));
        map.Move("60 x 60", new Vector2(0, 38), width: 40);
        Console.WriteLine($"{Environment.WorkingSet >> 20} MB");
    }

    private void Move(string name, Vector2 middle, float width)
    {
        Watch($"{name}, at rest", Frames, _ => Look(middle, 9));
        Watch($"{name}, pan", Frames, share => Look(middle + new Vector2((share - 0.5f) * width, 3 * MathF.Sin(share * 6)), 9));
        Watch($"{name}, pan near", Frames, share => Look(middle + new Vector2((share - 0.5f) * width, 3 * MathF.Sin(share * 6)), Nearest));
        Watch($"{name}, zoom out", Frames, share => Look(middle, Nearest + ((Widest - Nearest) * share)));
        Watch($"{name}, after it", Frames, _ => Look(middle, Widest));
        Watch($"{name}, zoom in", Frames, share => Look(middle, Widest + ((Nearest - Widest) * share)));

        var maps = LoadedScenes.Current.FindAll<TileMap>().Where(map => map.SceneObject.Name is "clouds" or "haze").ToList();
        var cells = maps[0].Cells.OrderBy(cell => Vector2.Distance(maps[0].Grid.CenterToWorld(cell), middle)).Take(10).ToList();
        var place = maps[0].Grid.CenterToWorld(cells[0]);
        Watch($"{name}, going to the clouds", 30, _ => Look(place, 9));
        Watch($"{name}, ten clouds dissolve", Frames, share =>
        {
            Look(place, 9);
            foreach (var map in maps)
            {
                cells.ForEach(cell => map.SetColor(cell, Color.White.WithAlpha(1 - share)));
            }
        });
    }

    private static void Look(Vector2 place, float size)
    {
        Camera.Main!.Transform.Position = new Vector3(place, 0);
        Camera.Main.Size = size;
    }

    /// <summary>Plays so many frames; before each is drawn, something happens on the map.</summary>
    private void Watch(string name, int frames, Action<float> step)
    {
        var times = new List<(double All, double Game)>();
        var before = Environment.CpuUsage.TotalTime;
        for (var frame = 0; frame < frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            _game.Frames(1);
            var game = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            step((frame + 1f) / frames);
            _surface.Draw();
            times.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, game));
        }

        var processor = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / frames;
        times.Sort();
        Console.WriteLine($"{name,-30}{times[^1].All,11:0.0} ms{times[^1].Game,15:0.0} ms{times[frames / 2].All,11:0.0} ms{processor,11:0.0} ms");
    }
}
