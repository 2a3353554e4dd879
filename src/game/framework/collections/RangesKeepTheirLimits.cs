using Engine.Assets;

namespace Core.Common.Collections;

/// <summary>Finds authored ranges that leave the span which their field allows.</summary>
public sealed class RangesKeepTheirLimits : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (limit, field, value, place) in content.FindMarked<RangeLimitAttribute>())
        {
            if (value is RangeFloat range && (range.From < limit.Min || range.To > limit.Max))
            {
                content.Fail(place, $"{field.Name} {range} lies outside {new RangeFloat(limit.Min, limit.Max)}");
            }
        }
    }
}
