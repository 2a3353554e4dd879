using Engine.Drawing;
using Newtonsoft.Json;

namespace Game.Location;

/// <summary>A cell of a location's square grid, or a step from one cell to another.</summary>
public readonly record struct AxialPosition([property: JsonProperty] int X, [property: JsonProperty] int Y)
{
    public static readonly AxialPosition Zero = new(0, 0);
    public static readonly AxialPosition Right = new(1, 0);
    public static readonly AxialPosition Left = new(-1, 0);
    public static readonly AxialPosition Forward = new(0, 1);
    public static readonly AxialPosition Backward = new(0, -1);

    public int SqrMagnitude => (X * X) + (Y * Y);

    public double Magnitude => Math.Sqrt(SqrMagnitude);

    public static implicit operator Cell(AxialPosition position) => new(position.X, position.Y);

    public static implicit operator AxialPosition(Cell cell) => new(cell.X, cell.Y);

    public static AxialPosition operator +(AxialPosition a, AxialPosition b) => new(a.X + b.X, a.Y + b.Y);

    public static AxialPosition operator -(AxialPosition a, AxialPosition b) => new(a.X - b.X, a.Y - b.Y);

    public static AxialPosition operator *(AxialPosition position, int factor) =>
        new(position.X * factor, position.Y * factor);

    /// <summary>Path finders ask for it all the time: no two cells of a map have the same one.</summary>
    public override int GetHashCode() => (X << 16) ^ Y;

    public override string ToString() => $"({X}, {Y})";
}
