using System.Numerics;
using Newtonsoft.Json;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// What people wrote down about pictures beside drawing them. Each line speaks of some names, in which a "*" stands for
/// anything; of several lines about one picture, the later ones win.
/// </summary>
internal sealed class PictureTable(IReadOnlyList<PictureTable.Line> lines)
{
    /// <summary>The names and patterns of all lines.</summary>
    public IEnumerable<string> Names => lines.SelectMany(line => line.Names);

    public static PictureTable Load(string path) =>
        new(File.Exists(path) ? JsonConvert.DeserializeObject<Line[]>(File.ReadAllText(path))! : []);

    public Picture Describe(string name, PictureDrawing drawing)
    {
        var frame = drawing.Frame;
        var pivot = new SKPoint(frame.MidX, frame.MidY);
        var border = default(Insets);
        var (onlyWidth, soft) = (false, false);
        var scale = 1f;
        foreach (var line in lines)
        {
            if (line.Names.Any(pattern => Matches(pattern, name)))
            {
                pivot = line.Pivot is [var x, var y] ? new SKPoint(x, y) : pivot;
                border = line.Border is [var l, var t, var r, var b] ? new Insets(l, t, r, b) : border;
                onlyWidth |= line.OnlyWidth;
                soft |= line.Soft;
                scale = line.Scale ?? scale;
            }
        }

        var draw = soft ? drawing.InPixels().Draw : drawing.Draw;
        return new Picture
        {
            Name = name,
            Size = new Vector2(frame.Width, frame.Height) * scale,
            Pivot = new Vector2((pivot.X - frame.Left) / frame.Width, (frame.Bottom - pivot.Y) / frame.Height),
            Border = new Insets(border.Left * scale, border.Top * scale, border.Right * scale, border.Bottom * scale),
            StretchesOnlyInWidth = onlyWidth,
            Draw = canvas =>
            {
                canvas.Scale(scale);
                draw(canvas);
            },
        };
    }

    /// <summary>Whether a line that names this pattern speaks of the picture.</summary>
    public static bool Matches(string pattern, string name) =>
        System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false);

    /// <summary>
    /// One line. Pivot and border (left, top, right, bottom) are measured as the picture was drawn; scale is the length
    /// of one of those units in the game. A soft picture has no sharp edges, and many of it lie over each other.
    /// </summary>
    internal sealed record Line(string[] Names, float[]? Pivot, float[]? Border, bool OnlyWidth, float? Scale, bool Soft);
}
