namespace Core.Common.Collections;

/// <summary>The span in which an authored <see cref="RangeFloat"/> has to lie; the content check looks.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RangeLimitAttribute(float min, float max) : Attribute
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}
