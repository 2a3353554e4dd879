/*
 * Checks each value marked with RangeLimitAttribute by turning it into floats, and reports it at
 * its place when one of them breaks the limit.
 */
using System.Globalization;
using Engine.Assets;

namespace Core.Common.Collections;

/// <summary>Finds authored numbers that leave the span which their field allows.</summary>
public sealed class RangesKeepTheirLimits : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (limit, field, value, place) in content.FindMarked<RangeLimitAttribute>())
        {
            // The limits themselves are allowed: with 0 to 10, a 10 passes, while a range from 5
            // to 12 fails by its upper end.
            if (NumbersOf(value).Any(number => number < limit.Min || number > limit.Max))
            {
                // Without an upper limit Max is infinite, so the message names the lower one
                // alone.
                var span = float.IsFinite(limit.Max) ? $"outside {new RangeFloat(limit.Min, limit.Max)}" : $"below {limit.Min}";
                content.Fail(place, $"{field} {string.Join(", ", NumbersOf(value))} lies {span}");
            }
        }
    }

    /// <summary>
    /// RangeInt must come before IEnumerable&lt;int&gt;, which it also implements; otherwise the
    /// whole range would be listed instead of its two ends. Null gives no numbers and passes.
    /// </summary>
    private static IEnumerable<float> NumbersOf(object? value) => value switch
    {
        RangeFloat range => [range.From, range.To],
        RangeInt range => [range.From, range.To],
        IEnumerable<int> list => list.Select(number => (float)number),
        IConvertible number => [number.ToSingle(CultureInfo.InvariantCulture)],
        _ => [],
    };
}
