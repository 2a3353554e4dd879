/*
 * Holds a pair of floats that converts implicitly to and from Vector2, so engine maths and saved
 * data can share values without explicit casts. Both equality operators and both Equals overloads
 * end in AreClose, which compares one axis at a time. JSON goes through FloatPositionConverter,
 * whose rounding to four decimals can shift a point slightly between saving and loading.
 */
using System.Numerics;
using Engine.Drawing;
using Newtonsoft.Json;

namespace Game.Location;

/// <summary>A point of a location, as saved files keep it. Points that differ by a rounding error are equal.</summary>
[JsonConverter(typeof(FloatPositionConverter))]
public readonly struct FloatPosition(float x, float y) : IEquatable<FloatPosition>
{
    public static readonly FloatPosition Right = new(1, 0);
    public static readonly FloatPosition Left = new(-1, 0);
    public static readonly FloatPosition Forward = new(0, 1);
    public static readonly FloatPosition Backward = new(0, -1);

    /// <summary>
    /// A share of the larger coordinate, not a distance: around 1000 it lets values differ by just
    /// under 0.001.
    /// </summary>
    private const float Tolerance = 0.000001f;

    public float X { get; } = x;

    public float Y { get; } = y;

    public static implicit operator Vector2(FloatPosition position) => new(position.X, position.Y);

    public static implicit operator FloatPosition(Vector2 point) => new(point.X, point.Y);

    public static FloatPosition operator +(FloatPosition a, FloatPosition b) => new(a.X + b.X, a.Y + b.Y);

    /// <summary>
    /// The cell counts as a whole-number offset: (0.5, 0.5) plus cell (2, 3) gives (2.5, 3.5).
    /// </summary>
    public static FloatPosition operator +(FloatPosition a, Cell b) => new(a.X + b.X, a.Y + b.Y);

    public static FloatPosition operator -(FloatPosition a, FloatPosition b) => new(a.X - b.X, a.Y - b.Y);

    public static FloatPosition operator -(FloatPosition a, Cell b) => new(a.X - b.X, a.Y - b.Y);

    public static FloatPosition operator *(FloatPosition position, int factor) =>
        new(position.X * factor, position.Y * factor);

    public static bool operator ==(FloatPosition a, FloatPosition b) => a.Equals(b);

    public static bool operator !=(FloatPosition a, FloatPosition b) => !a.Equals(b);

    public bool Equals(FloatPosition other) => AreClose(X, other.X) && AreClose(Y, other.Y);

    public override bool Equals(object? obj) => obj is FloatPosition other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(X, Y);

    public override string ToString() => $"({X}, {Y})";

    /// <summary>
    /// The tiny floor lets 0 equal 0, because the relative tolerance is then 0 and the comparison
    /// is strict.
    /// </summary>
    private static bool AreClose(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(Tolerance * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
