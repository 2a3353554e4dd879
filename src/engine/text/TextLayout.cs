using System.Numerics;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine.Text;

/// <summary>What a text is laid out by.</summary>
internal readonly record struct TextStyle(float Size, FontWeight Weight, float LineSpacing, TextAlign Align);

/// <summary>Signs of one face: which they are, where each one's baseline begins, and which character it shows.</summary>
internal readonly record struct GlyphRun(SKTypeface Face, ushort[] Glyphs, SKPoint[] Places, int[] Characters);

/// <summary>A text with every sign in its place. Its origin is the upper left corner, and y runs downward.</summary>
internal sealed class TextLayout
{
    private static readonly TextBlock s_block = new() { FontMapper = FontFinder.Instance };

    private readonly List<GlyphRun> _runs = [];

    private TextLayout(float size, TextAlign side)
    {
        Size = size;
        Side = side;
    }

    /// <summary>Height of the letters for which the places are meant.</summary>
    public float Size { get; }

    /// <summary>Where lines stand in this text's direction: left, right or in the middle.</summary>
    public TextAlign Side { get; }

    public IReadOnlyList<GlyphRun> Runs => _runs;

    /// <summary>Room that all lines take; for a text with a given width, that width.</summary>
    public Vector2 Room { get; private set; }

    /// <summary>Width of the longest line.</summary>
    public float Width { get; private set; }

    /// <summary>Where the first line's capitals end.</summary>
    public float CapitalTop { get; private set; }

    /// <summary>Where the last line's letters stand.</summary>
    public float LastBaseline { get; private set; }

    /// <summary>Whether a word had to be torn apart to fit the width.</summary>
    public bool TearsWords { get; private set; }

    /// <summary>Lays a text out: in lines of this width, if one is given, and cut off with "…" after so many.</summary>
    public static TextLayout Create(string text, in TextStyle style, float? width = null, int? lines = null)
    {
        var rightToLeft = ReadingDirection.IsRightToLeft(text);
        var layout = new TextLayout(style.Size, SideOf(style.Align, rightToLeft ?? Fonts.ReadsRightToLeft));
        if (text.Length == 0)
        {
            return layout;
        }

        s_block.Clear();
        s_block.MaxWidth = width;
        s_block.MaxLines = lines;

        // Digits run from left to right in every language: "1 234" must not become "234 1".
        s_block.BaseDirection = rightToLeft == true ? TextDirection.RTL : TextDirection.LTR;
        s_block.Alignment = layout.Side switch
        {
            TextAlign.Left => TextAlignment.Left,
            TextAlign.Right => TextAlignment.Right,
            _ => TextAlignment.Center,
        };
        s_block.AddText(text, new Style
        {
            FontSize = style.Size,
            FontWeight = (int)style.Weight,
        });
        s_block.Layout();
        layout.Take(s_block, style);
        return layout;
    }

    /// <summary>Distance from one line to the next.</summary>
    public static float PitchOf(in TextStyle style)
    {
        var metrics = MetricsOf(style);
        return (metrics.Descent - metrics.Ascent + metrics.Leading) * style.LineSpacing;
    }

    /// <summary>The smallest box around each sign that shows anything, and the height of its baseline.</summary>
    public IEnumerable<(SKRect Ink, float Baseline)> InkBoxes()
    {
        foreach (var run in _runs)
        {
            Pen.Of(run.Face, Size).GetGlyphWidths(run.Glyphs, out var boxes);
            for (var i = 0; i < boxes.Length; i++)
            {
                var place = run.Places[i];
                if (!boxes[i].IsEmpty)
                {
                    boxes[i].Offset(place);
                    yield return (boxes[i], place.Y);
                }
            }
        }
    }

    // Lines stand at equal distances, whichever fonts help out in them.
    private void Take(TextBlock block, in TextStyle style)
    {
        var metrics = MetricsOf(style);
        var pitch = PitchOf(style);
        Width = block.MeasuredWidth;
        Room = new Vector2(block.MaxWidth ?? Width, block.Lines.Count * pitch);

        var firstBaseline = (pitch - metrics.Descent - metrics.Ascent) / 2;
        CapitalTop = firstBaseline - metrics.CapHeight;
        for (var i = 0; i < block.Lines.Count; i++)
        {
            var line = block.Lines[i];
            LastBaseline = firstBaseline + (i * pitch);
            Take(line, LastBaseline - line.YCoord - line.BaseLine);
            TearsWords |= line.NextLine is not null && EndsWithinWord(line);
        }
    }

    private void Take(TextLine line, float shift)
    {
        foreach (var run in line.Runs)
        {
            if (run.RunKind != FontRunKind.TrailingWhitespace)
            {
                var places = Array.ConvertAll(run.GlyphPositions.ToArray(), place => place + new SKSize(0, shift));
                _runs.Add(new GlyphRun(run.Typeface, run.Glyphs.ToArray(), places, run.Clusters.ToArray()));
            }
        }
    }

    // Scripts from Thai on are written without spaces and break anywhere.
    private static bool EndsWithinWord(TextLine line)
    {
        const int firstWithoutSpaces = 0x0E00;
        var characters = line.Runs[0].StyleRun.CodePoints;
        return IsOfWord(characters[line.End - 1]) && IsOfWord(characters[line.End]);

        static bool IsOfWord(int character) => character < firstWithoutSpaces && Rune.IsLetter(new Rune(character));
    }

    private static SKFontMetrics MetricsOf(in TextStyle style) =>
        Pen.Of(Fonts.Main.FindFace(style.Weight) ?? SKTypeface.Default, style.Size).Metrics;

    private static TextAlign SideOf(TextAlign align, bool rightToLeft) => align switch
    {
        TextAlign.Start => rightToLeft ? TextAlign.Right : TextAlign.Left,
        TextAlign.End => rightToLeft ? TextAlign.Left : TextAlign.Right,
        _ => align,
    };
}
