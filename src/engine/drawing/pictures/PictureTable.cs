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
    public static PictureTable Load(string path)
    {
        try
        {
            return new(File.Exists(path) ? JsonConvert.DeserializeObject<Line[]>(File.ReadAllText(path)) ?? [] : []);
        }
        catch (JsonException error)
        {
            Log.Error($"{Path.GetFileName(path)} can't be read: {error.Message}");
            return new([]);
        }
    }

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

    /// <summary>Finds lines that say nothing: about no picture, or in too few numbers.</summary>
    public IEnumerable<string> FindFaults(IReadOnlyCollection<string> pictures, Func<string, Picture?> find)
    {
        foreach (var line in lines)
        {
            foreach (var pattern in line.Names.Where(pattern => !IsThere(pattern)))
            {
                yield return $"there is no picture '{pattern}'";
            }

            if (line.Pivot is { Length: not 2 } || line.Border is { Length: not 4 })
            {
                yield return $"'{line.Names[0]}' needs 2 numbers for a pivot and 4 for a border";
            }
        }

        bool IsThere(string pattern)
        {
            var part = pattern.IndexOf('#') is >= 0 and var hash ? pattern[hash..] : "";
            return pictures.Select(name => name + part).Any(name => Matches(pattern, name) && CanBeMeant(name));
        }

        bool CanBeMeant(string name)
        {
            try
            {
                return find(name) is not null;
            }
            catch
            {
                // Nobody can tell what a broken picture would have shown. That it is broken is said of itself.
                return true;
            }
        }
    }

    private static bool Matches(string pattern, string name) =>
        System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, name, ignoreCase: false);

    /// <summary>
    /// One line. Pivot and border (left, top, right, bottom) are measured as the picture was drawn; scale is the length
    /// of one of those units in the game. A soft picture has no sharp edges, and many of it lie over each other.
    /// </summary>
    internal sealed record Line(string[] Names, float[]? Pivot, float[]? Border, bool OnlyWidth, float? Scale, bool Soft);
}
