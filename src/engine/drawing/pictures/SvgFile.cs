using System.Xml;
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
        var text = File.ReadAllText(path);
        if (part is not null && !text.Contains($"id=\"{part}\"", StringComparison.Ordinal))
        {
            return null;
        }

        var shapes = BeginParsing(text, part);
        return new PictureDrawing(FrameOf(text, path), canvas => canvas.DrawPicture(shapes.Value));
    }

    // Working out the shapes takes far longer than reading the text. Other processors begin at once; whatever they
    // haven't come to when it is first seen is done then.
    private static Lazy<SKPicture> BeginParsing(string text, string? part)
    {
        var shapes = new Lazy<SKPicture>(() => Parse(part is null ? text : KeepOnly(text, part)));
        _ = Task.Run(() => shapes.Value);
        return shapes;
    }

    private static SKRect FrameOf(string text, string path)
    {
        using var reader = XmlReader.Create(new StringReader(text), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        var numbers = (reader.GetAttribute("viewBox") ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        return numbers.Length == 4
            ? SKRect.Create(Number(numbers[0]), Number(numbers[1]), Number(numbers[2]), Number(numbers[3]))
            : throw new FormatException($"{path} has no viewBox.");
    }

    private static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);

    private static string KeepOnly(string text, string part)
    {
        var root = XElement.Parse(text);
        root.Elements().Where(element => element.Name.LocalName != "defs" && (string?)element.Attribute("id") != part).Remove();
        return root.ToString(SaveOptions.DisableFormatting);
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
