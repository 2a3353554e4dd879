namespace Core.UI.Tooltips;

/// <summary>
/// Where a tooltip stands and how long. A transform can stand for the parameters that suit most. Two are equal when they
/// mean the same place.
/// </summary>
public readonly struct TooltipParameters(
    Transform target,
    TooltipPosition position = TooltipParameters.DEFAULT_RELATIVE_POSITION,
    int maxWidth = TooltipParameters.DEFAULT_MAX_WIDTH,
    int maxHeight = TooltipParameters.DEFAULT_MAX_HEIGHT,
    float? timeout = TooltipParameters.DEFAULT_TIMEOUT) : IEquatable<TooltipParameters>
{
    public const TooltipPosition DEFAULT_RELATIVE_POSITION = TooltipPosition.AutoVertical;
    public const int DEFAULT_MAX_WIDTH = 1200;
    public const int DEFAULT_MAX_HEIGHT = 0;
    public const float DEFAULT_TIMEOUT = 3;

    /// <summary>What it points at.</summary>
    public Transform Target { get; } = target;

    public TooltipPosition Position { get; } = position;

    /// <summary>The widest it may become; 0 for any width.</summary>
    public int MaxWidth { get; } = maxWidth;

    /// <summary>The highest it may become; 0 for any height.</summary>
    public int MaxHeight { get; } = maxHeight;

    /// <summary>Seconds until it goes by itself; none for the usual time.</summary>
    public float? Timeout { get; } = timeout;

    /// <summary>Whether it goes when a window opens.</summary>
    public bool RemoveOnWindow { get; init; } = true;

    /// <summary>Whether it follows its target.</summary>
    public bool UpdatePosition { get; init; }

    public static implicit operator TooltipParameters(Transform target) => new(target);

    public static bool operator ==(TooltipParameters left, TooltipParameters right) => left.Equals(right);

    public static bool operator !=(TooltipParameters left, TooltipParameters right) => !left.Equals(right);

    public bool Equals(TooltipParameters other) => ReferenceEquals(Target, other.Target) && Position == other.Position;

    public override bool Equals(object? obj) => obj is TooltipParameters other && Equals(other);

    public override int GetHashCode() => (Target?.GetHashCode() ?? 0) ^ (int)Position;
}
