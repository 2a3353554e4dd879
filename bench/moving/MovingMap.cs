/*
 * Plays the game without a window through a fixed series of scenes and prints one line of timings
 * for each. Measure holds the series; Move, Enter and Dissolve are made of calls to Watch, which
 * plays the frames, runs a step just before each is drawn, and prints. The order matters, because
 * each scene goes on from the state in which the last one left the game.
 */
using System.Diagnostics;
using System.Numerics;
using Driver;
using Engine.Drawing;
using Engine.Input;
using Engine.Loop;
using Engine.Scenes;
using Game.Expedition.Entities.Views;

/// <summary>
/// Moves maps of the real game as a player does, and prints the frames that took longest. The last column is what all
/// processors together needed for a frame; it says most on a machine that has other things to do.
/// </summary>
internal sealed class MovingMap
{
    private const float Nearest = 5;
    private const float Usual = 9;
    private const float Widest = 13;
    private const int Frames = 150;

    private readonly HeadlessHost _game;
    private readonly DrawingSurface _surface = new(inWindow: true);

    private MovingMap(HeadlessHost game) => _game = game;

    public static void Measure()
    {
        using var game = new HeadlessHost(Story.StartWithout);
        var map = new MovingMap(game);
        Console.WriteLine($"{"",-36}{"worst frame",14}{"of it the game",18}{"usual frame",14}{"processors",14}{"memory",11}");
        // The step runs in each of the 600 frames, so a question is answered whenever it comes up
        // in them.
        map.Watch("start, with all code still cold", 600, _ => map.AcceptTerms());
        // TapOnce looks for its target before Watch plays a frame, so the target must be there
        // when the line before has ended. Shortening a scene can therefore break the next one.
        map.Watch("the first window opens: the shop", 90, map.TapOnce("Coins/More"));
        map.Watch("the shop unfolds", 60, map.TapOnce("bank.more"));
        map.Watch("the shop closes", 60, map.TapOnce("Bank/Body/Close"));
        map.Watch("another window opens", 60, map.TapOnce("Settings"));
        map.Watch("it closes", 60, map.TapOnce("Body/Close"));
        // These 25 frames and the next 275 make 300, as many as the way out gets below; the split
        // gives the coming of the picture a line of its own.
        map.Watch("the picture of a journey comes", 25, map.TapOnce("Travel"));
        map.Watch("sailing home", 275, _ => { });
        map.Watch("sailing out again", 300, map.TapOnce("Travel"));
        map.Move("24 x 24", new Vector2(0, 15), width: 12);
        map.Watch("the board opens after it", 30, map.TapOnce("Merge board"));
        map.Watch("the board closes", 30, map.TapOnce("Home"));
        var fog = LoadedScenes.Current.FindAll<Fog>()[0].SceneObject;
        var puffs = new List<SpriteRenderer>();
        fog.GetAllInChildren(puffs);
        map.Dissolve("24 x 24", fog.Transform.Position, alpha => puffs.ForEach(puff => puff.Color = Color.White.WithAlpha(alpha)));

        // The search for "clouds" below goes through the loaded scenes and takes the first match,
        // so the old map makes way before the new one comes.
        LoadedScenes.Current.Active.Find<TileGrid>()!.SceneObject.Destroy();
        LoadedScenes.Current.Active.Add(BigIsland.Build());
        var middle = new Vector2(0, 38);
        map.Enter("60 x 60", middle);
        map.Move("60 x 60", middle, width: 40);
        var clouds = LoadedScenes.Current.FindAll<TileMap>().Find(tiles => tiles.SceneObject.Name == "clouds")!;
        var place = clouds.Grid.CenterToWorld(clouds.Cells.First());
        // The first cloud cell is at distance 0 from itself, so it is among the ten, with its
        // nearest neighbours.
        var cells = clouds.Cells.OrderBy(cell => Vector2.Distance(clouds.Grid.CenterToWorld(cell), place)).Take(10).ToList();
        map.Dissolve("60 x 60", new Vector3(place, 0), alpha => cells.ForEach(cell => clouds.SetColor(cell, Color.White.WithAlpha(alpha))));
    }

    private void AcceptTerms()
    {
        if (_game.Services.Question is not null)
        {
            _game.Services.Answer(0);
        }
    }

    /// <summary>Taps once, in frames that are measured as all others.</summary>
    private Action<float> TapOnce(string name)
    {
        // The point is fixed here, once; a target that moves before the first frame is drawn would
        // be tapped at its old place.
        var point = _game.PointOf(_game.Find(name));
        var isTapped = false;
        return _ =>
        {
            if (!isTapped)
            {
                // Watch calls the step in every frame; the flag keeps the later calls from tapping
                // again.
                isTapped = true;
                InputState.Current.Report(new Touch(0, point, TouchPhase.Began));
                InputState.Current.Report(new Touch(0, point, TouchPhase.Ended));
            }
        };
    }

    /// <summary>Comes to a place as the game does: behind a cover, until all is there.</summary>
    private void Enter(string name, Vector2 place)
    {
        Stage.Current.Cover();
        // Not awaited, so that the uncovering goes on during the frames that Watch plays next and
        // is measured with them.
        _ = Stage.Current.Uncover();
        Watch($"{name}, entering", Frames, _ => Look(place, Usual));
    }

    private void Move(string name, Vector2 middle, float width)
    {
        // A wavy line from left to right. With middle (0, 15) and width 12, share 0 gives (-6, 15)
        // and share 1 gives (6, 14.16), as 3 * sin(6) is about -0.84.
        Vector2 Way(float share) => middle + new Vector2((share - 0.5f) * width, 3 * MathF.Sin(share * 6));

        Look(Way(0), Usual);
        Enter(name, Way(0));
        Watch($"{name}, at rest", Frames, _ => Look(Way(0), Usual));
        // Each leg begins where the last one ended, so the camera never jumps: the pan ends at
        // Way(1), the zoom goes from 9 to 5 there, the near pan leads back to Way(0), and the last
        // zoom goes from 5 to 13.
        Watch($"{name}, pan", Frames, share => Look(Way(share), Usual));
        Watch($"{name}, zoom in", Frames, share => Look(Way(1), Usual + ((Nearest - Usual) * share)));
        Watch($"{name}, pan from near", Frames, share => Look(Way(1 - share), Nearest));
        Watch($"{name}, zoom out", Frames, share => Look(Way(0), Nearest + ((Widest - Nearest) * share)));
        Watch($"{name}, after it", Frames, _ => Look(Way(0), Widest));
    }

    private void Dissolve(string name, Vector3 position, Action<float> setAlpha)
    {
        var place = new Vector2(position.X, position.Y);
        Enter(name, place);
        Watch($"{name}, clouds dissolve", Frames, share =>
        {
            Look(place, Usual);
            // Alpha falls from 149/150 in the first frame to 0 in the last.
            setAlpha(1 - share);
        });
    }

    private static void Look(Vector2 place, float size)
    {
        // Set again before each drawing, so the view holds even if the game moved the camera in
        // the same frame.
        Camera.Main!.Transform.Position = new Vector3(place, 0);
        Camera.Main.Size = size;
    }

    /// <summary>Plays so many frames; before each is drawn, something happens on the map.</summary>
    private void Watch(string name, int frames, Action<float> step)
    {
        var times = new List<(double All, double Game)>();
        // Counts the processor time of the whole process, on all threads, so the share per frame
        // can exceed the time that the frame took.
        var before = Environment.CpuUsage.TotalTime;
        for (var frame = 0; frame < frames; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            var game = 0.0;
            // Set anew for each frame, as it captures that frame's start and game time. What has
            // passed when drawing begins counts as the game's part; the step and the drawing count
            // only towards the whole.
            GameLoop.Current.Draw = () =>
            {
                game = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // Runs from 1/frames up to exactly 1, so the last frame reaches the end of a
                // movement.
                step((frame + 1f) / frames);
                _surface.Draw();
            };
            _game.Frames(1);
            times.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, game));
        }

        var processors = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / frames;
        // Tuples sort by their first value, the whole time. The last is thus the worst frame,
        // printed with its own game part, and the one at frames / 2 is the usual one: index 75 of
        // 150. Watch needs at least one frame.
        times.Sort();
        Console.WriteLine(
            $"{name,-36}{times[^1].All,11:0.0} ms{times[^1].Game,15:0.0} ms{times[frames / 2].All,11:0.0} ms{processors,11:0.0} ms"
            + $"{Environment.WorkingSet >> 20,8} MB");
    }
}
