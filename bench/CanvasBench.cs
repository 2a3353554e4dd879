/*
 * Builds a canvas of 20 columns with 20 rows each, three elements to a row, and times frames and
 * pointer look-ups on it. Setup installs a hand-driven clock and a new game loop, adds the canvas
 * to the active scene and runs one frame before anything is measured. The benchmarks share that
 * canvas and the `_toggle` flag, so each call starts from the state that the last one left.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Loop;
using Engine.Scenes;
using Engine.Ui;

/// <summary>What a canvas of 1,200 elements costs in a frame, without drawing it.</summary>
public class CanvasBench
{
    private readonly HandClock _clock = new();
    private SceneObject _badge = null!;
    private RectTransform _row = null!;
    private bool _toggle;

    [GlobalSetup]
    public void Setup()
    {
        Clock.Current = _clock;
        GameLoop.Current = new GameLoop();
        var canvas = Ui.New("Canvas").Canvas();
        for (var i = 0; i < 20; i++)
        {
            var column = canvas.Child("Column").Size(200, 1200).At((i * 100) - 1000, 0).Vertical(spacing: 4);
            for (var j = 0; j < 20; j++)
            {
                var row = column.Child("Row").Size(200, 50).Image(Color.White).Button();
                // Overwritten on each pass, like `_row` below, so both fields end up in the row
                // that was created last.
                _badge = row.Child("Icon").Size(40, 40).Image(Color.White);
                row.Child("Text").Fill().Image(Color.White);
                _row = row;
            }
        }

        GameLoop.Current.Scenes.Active.Add(canvas);
        Quiet_frame();
    }

    [Benchmark]
    public void Quiet_frame()
    {
        _clock.Advance(1 / 60.0);
        GameLoop.Current.RunFrame();
    }

    [Benchmark]
    public void Frame_in_which_a_row_changes_its_height()
    {
        // The height alternates between 60 and 50, because a fixed value would change nothing from
        // the second call on.
        _toggle = !_toggle;
        _row.SetSize(new Vector2(200, _toggle ? 60 : 50));
        Quiet_frame();
    }

    [Benchmark]
    public Graphic? Finding_what_lies_under_the_pointer_after_an_element_was_switched()
    {
        _toggle = !_toggle;
        _badge.SetActive(_toggle);
        return Canvases.Current.FindAt(Vector2.Zero);
    }

    [Benchmark]
    public Graphic? Finding_what_lies_under_the_pointer() => Canvases.Current.FindAt(Vector2.Zero);
}
