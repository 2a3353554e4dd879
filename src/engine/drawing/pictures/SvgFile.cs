using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>Reads pictures that are written as SVG.</summary>
internal static class SvgFile
{
    /// <summary>The picture, or only its group with the id <paramref name="part"/>; null when there is no such group.</summary>
    public static PictureDrawing? Read(string path, string? part)
    {
        var text = XDocument.Load(path);
        var root = text.Root!;
        if (part is not null && !KeepOnly(root, part))
        {
            return null;
        }

        // Working out the shapes takes far longer than reading the text. Other processors begin at once; whatever they
        // haven't come to when it is first seen is done then.
        var frame = FrameOf(root, path);
        var shapes = new Lazy<SKPicture>(() => Parse(root.ToString(SaveOptions.DisableFormatting)));
        _ = Task.Run(() => shapes.Value);
        return new PictureDrawing(frame, canvas => canvas.DrawPicture(shapes.Value));
    }

    private static SKRect FrameOf(XElement root, string path)
    {
        var numbers = ((string?)root.Attribute("viewBox") ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return numbers.Length == 4
            ? SKRect.Create(Number(numbers[0]), Number(numbers[1]), Number(numbers[2]), Number(numbers[3]))
            : throw new FormatException($"{path} has no viewBox.");
    }

    private static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    private static bool KeepOnly(XElement root, string part)
    {
        var kept = root.Elements().FirstOrDefault(element => (string?)element.Attribute("id") == part);
        if (kept is null)
        {
            return false;
        }

        root.Elements().Where(element => element != kept && element.Name.LocalName != "defs").Remove();
        return true;
    }

    private static SKPicture Parse(string text)
    {
        using var svg = new SKSvg();
        using var recorder = new SKPictureRecorder();
        var shapes = svg.FromSvg(text) ?? throw new FormatException("The SVG text can't be drawn.");

        // The recording outlives its reader, which disposes its own.
        recorder.BeginRecording(shapes.CullRect).DrawPicture(shapes);
        return recorder.EndRecording();
    }
}
