/*
 * Puts 100 rimmed numbers and one long paragraph on a canvas, and times drawing them to a surface
 * in memory and getting the glyphs of a changed text. No game loop runs here. Setup draws once at
 * its end, so the first draw isn't measured. The two text benchmarks share `_count`, which rises
 * with each call.
 */
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using SkiaSharp;

/// <summary>What a hundred numbers with rims cost in a frame, and what it costs to change one or to type a line.</summary>
public class LabelBench
{
    private const string Line = "Merge two of these to make a Storm Lantern, and hang it over the harbour before the evening comes.";

    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(1600, 900));
    private CanvasGroup _group = null!;
    private Label _number = null!;
    private Label _line = null!;
    private int _count;

    [GlobalSetup]
    public void Setup()
    {
        Clock.Current = new HandClock();
        Screen.Resize(1600, 900);
        var canvas = Ui.New("Canvas").Canvas().Alpha(1);
        _group = canvas.Get<CanvasGroup>();
        for (var i = 0; i < 100; i++)
        {
            // Ten columns by ten rows: number 37 stands in column 7 and row 3, at x = 1750 - 1125
            // = 625 and y = 420 - 630 = -210.
            var place = canvas.Child("Number").At((i % 10 * 250) - 1125, (i / 10 * 140) - 630).Size(240, 82);
            place.Text($"{i * 1371}", 41, Color.White, new Rim(Color.Parse("0E3146")));
            _number = place.Get<Label>();
        }

        _line = canvas.Child("Line").Size(900, 300).Paragraph(Line, 34, Color.White).Get<Label>();
        LoadedScenes.Current.Active.Add(canvas);
        Draw_100_numbers();
    }

    [Benchmark]
    public void Draw_100_numbers() => Stage.Current.Draw(_surface.Canvas);

    [Benchmark]
    public void Draw_100_fading_numbers()
    {
        _group.Alpha = 0.5f;
        Stage.Current.Draw(_surface.Canvas);
        // Back to full, so that the next call changes the alpha again and Draw_100_numbers finds
        // the numbers opaque.
        _group.Alpha = 1;
    }

    [Benchmark]
    public int Change_a_number()
    {
        _number.Text = $"{++_count}";
        return _number.GetGlyphs().Count;
    }

    [Benchmark]
    public int Type_a_letter()
    {
        // The remainder keeps `end` below the length of the line. At 5, "Merge" is visible and the
        // rest stands in a fully transparent colour, so the label handles the whole line each
        // time.
        var end = ++_count % Line.Length;
        _line.Text = $"{Line[..end]}<color=#00000000>{Line[end..]}</color>";
        return _line.GetGlyphs().Count;
    }
}
