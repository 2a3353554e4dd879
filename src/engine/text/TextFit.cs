/*
 * Finds the scale at which a text fits its rectangle by laying it out anew for each candidate.
 * Single lines get their scale by division, wrapped ones by bisection, as line breaks shift with
 * the scale. Only when the smallest allowed scale still fails may the text be cut with an
 * ellipsis.
 */
using System.Numerics;

namespace Engine.Text;

/// <summary>How a text deals with its rectangle.</summary>
internal readonly record struct FitRules(bool Wraps, float SmallestScale, bool EndsInEllipsis);

/// <summary>A layout, and the scale at which it is drawn so as to fit.</summary>
internal readonly record struct TextFit(TextLayout Layout, float Scale)
{
    // Layouts hand out exactly what a text asked for, give or take a rounding.
    private const float Tolerance = 0.5f;
    private const int Halvings = 5;

    /// <summary>Fits a text into a rectangle, as large as the rules allow.</summary>
    public static TextFit Find(string text, in TextStyle style, Vector2 area, in FitRules rules)
    {
        // Without a width there is nothing to fit to, so the text keeps its natural lines and full
        // size.
        if (area.X <= 0)
        {
            return new TextFit(TextLayout.Create(text, style), 1);
        }

        return rules.Wraps ? FindWrapped(text, style, area, rules) : FindLine(text, style, area, rules);
    }

    private static TextFit FindLine(string text, in TextStyle style, Vector2 area, in FitRules rules)
    {
        var layout = TextLayout.Create(text, style);
        if (layout.Width <= area.X + Tolerance)
        {
            return new TextFit(layout, 1);
        }

        var scale = Math.Max(rules.SmallestScale, area.X / layout.Width);
        return rules.EndsInEllipsis && layout.Width * scale > area.X + Tolerance
            ? new TextFit(TextLayout.Create(text, style, area.X / scale, lines: 1), scale)
            : new TextFit(layout, scale);
    }

    private static TextFit FindWrapped(string text, in TextStyle style, Vector2 area, in FitRules rules)
    {
        var best = Try(text, style, area, 1);
        if (Fits(best, area) || rules.SmallestScale >= 1)
        {
            return rules.EndsInEllipsis ? Cut(text, style, area, best) : best;
        }

        best = Try(text, style, area, rules.SmallestScale);
        if (!Fits(best, area))
        {
            return rules.EndsInEllipsis ? Cut(text, style, area, best) : best;
        }

        // The upper bound has failed and the lower one fits, and best always holds the layout of
        // the lower. From 0.55 to 1, five halvings leave a gap of about 0.014.
        var (tooLarge, fitting) = (1f, rules.SmallestScale);
        for (var i = 0; i < Halvings; i++)
        {
            var middle = (tooLarge + fitting) / 2;
            var trial = Try(text, style, area, middle);
            if (Fits(trial, area))
            {
                (best, fitting) = (trial, middle);
            }
            else
            {
                tooLarge = middle;
            }
        }

        return best;
    }

    /// <summary>
    /// The width is divided by the scale because drawing shrinks the layout again: 150 at 0.5 wraps
    /// at 300.
    /// </summary>
    private static TextFit Try(string text, in TextStyle style, Vector2 area, float scale) =>
        new(TextLayout.Create(text, style, area.X / scale), scale);

    /// <summary>
    /// A torn word counts as not fitting even where the height suffices, so shrinking goes on.
    /// </summary>
    private static bool Fits(in TextFit fit, Vector2 area) =>
        !fit.Layout.TearsWords && fit.Layout.Room.Y * fit.Scale <= area.Y + Tolerance;

    private static TextFit Cut(string text, in TextStyle style, Vector2 area, in TextFit fit) => Fits(fit, area)
        ? fit
        : fit with { Layout = TextLayout.Create(text, style, area.X / fit.Scale, LinesWithin(area.Y / fit.Scale, style)) };

    /// <summary>
    /// Only whole lines count, but at least one stays however low the rectangle: height 100 at
    /// pitch 54 gives 1.
    /// </summary>
    private static int LinesWithin(float height, in TextStyle style) =>
        Math.Max(1, (int)((height + Tolerance) / TextLayout.PitchOf(style)));
}
