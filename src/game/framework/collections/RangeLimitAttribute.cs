namespace Core.Common.Collections;

/// <summary>The span in which an authored number, range or list of numbers has to lie; the content check looks.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RangeLimitAttribute(float min, float max = float.PositiveInfinity) : Attribute
{
    public float Min { get; } = min;

    public float Max { get; } = max;
}
