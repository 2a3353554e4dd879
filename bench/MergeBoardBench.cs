/*
 * Starts the game in a headless host, steers it to the merge board and times frames and the hint
 * search there. Setup waits for each stage of the start before it acts on it, then takes the
 * search from the game's container. The frame benchmarks step the host by one frame and draw the
 * stage to a surface in memory; the hint benchmark calls the search alone.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Core.Common;
using Driver;
using Engine.Drawing;
using Engine.Input;
using Game.Merge;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using SkiaSharp;

/// <summary>
/// The merge screen at 1600 by 900 without a GPU: as it lies there, with a drag and ten flying items, and thinking of a hint.
/// </summary>
public class MergeBoardBench
{
    private const int FramesOfFlight = 20;

    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(1600, 900));
    private HeadlessHost _host = null!;
    private MergeHintSearch _search = null!;
    private List<MergeBoardCell> _flying = [];
    private int _frame;
    private Vector2 _finger = new(600, 400);

    [GlobalSetup]
    public void Setup()
    {
        _host = new HeadlessHost(Story.StartWithout);
        // Answer needs a question to be open, so the host runs until there is one.
        _host.Until(() => _host.Services.Question is not null);
        _host.Services.Answer(0);
        _host.Until(() => _host.TryFind("Merge board") is not null);
        _host.Seconds(1);
        _host.Tap("Merge board");
        _host.Seconds(1);
        _search = ContainerContext.Instance.Container!.Get<MergeHintSearch>();

        // With one, items would move.
        ContainerContext.Instance.Container!.Get<MergeBoardHintManager>().AddHintLock();
    }

    /// <summary>
    /// BenchmarkDotNet runs a setup with a target in place of the general one, so this has to call
    /// Setup itself.
    /// </summary>
    [GlobalSetup(Target = nameof(Drag))]
    public void SetupDrag()
    {
        Setup();
        var grid = ContainerContext.Instance.Container!.Get<IMergeContext>().MergeScreen!.Grid;
        // The touch begins once here; Drag only goes on reporting a held finger.
        _host.Touch(_host.PointOf(grid.GetCell(3, 3)!.SceneObject), TouchPhase.Began);
        // Leaves out column 3, where the finger holds a cell, and takes at most ten of the other
        // cells that have an item.
        _flying = grid.Cells.Where(cell => cell.Item is not null && cell.Position.X != 3).Take(10).ToList();
    }

    [GlobalCleanup]
    public void Cleanup() => _host.Dispose();

    [Benchmark]
    public void QuietFrame() => Frame();

    [Benchmark]
    public void Drag()
    {
        // True on calls 0, 20, 40 and so on, so the flights start anew every 20 frames.
        if (_frame++ % FramesOfFlight == 0)
        {
            _flying.ForEach(cell => cell.FlyFromPositionAnim(Vector3.Zero, fast: false, bounce: true));
        }

        // The remainder keeps X from 400 to below 1100, and it differs from call to call, so the
        // finger never rests.
        _finger = new Vector2(400 + ((_finger.X + 7) % 700), _finger.Y);
        InputState.Current.Report(new Touch(1, _finger, TouchPhase.Held));
        Frame();
    }

    [Benchmark]
    public MergeHintData FindHint() => _search.FindHint();

    private void Frame()
    {
        _host.Frames(1);
        Stage.Current.Draw(_surface.Canvas);
    }
}
