using System.Reflection;
using Engine.Assets;

namespace Core.Common.Collections;

/// <summary>Finds authored ranges that leave the span which their field allows.</summary>
public sealed class RangesKeepTheirLimits : IContentRule
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public void Check(ContentCheck content)
    {
        foreach (var (value, place) in content.Find<object>())
        {
            foreach (var field in FieldsOf(value.GetType()))
            {
                if (field.GetCustomAttribute<RangeLimitAttribute>() is { } limit
                    && field.GetValue(value) is RangeFloat range
                    && (range.From < limit.Min || range.To > limit.Max))
                {
                    content.Fail(place, $"{field.Name} {range} lies outside {new RangeFloat(limit.Min, limit.Max)}");
                }
            }
        }
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type) =>
        type is null ? [] : FieldsOf(type.BaseType).Concat(type.GetFields(Declared));
}
