using System.Numerics;

namespace Engine.Drawing;

/// <summary>One thing that a model can do, kept as its points at even distances of time.</summary>
/// <param name="name">The name that the 3D program gave it.</param>
/// <param name="length">Seconds of one round.</param>
/// <param name="poses">All points, from the first moment to the last.</param>
public sealed class ModelAnimation(string name, float length, Vector3[][] poses)
{
    /// <summary>How many poses are kept of a second. What lies between them is found on the straight way.</summary>
    internal const int PosesPerSecond = 24;

    /// <summary>By which it is called.</summary>
    public string Name => name;

    /// <summary>Seconds of one round.</summary>
    public float Length => length;

    /// <summary>Puts the points where they are after this share of a round.</summary>
    internal void Pose(float share, Span<Vector3> points)
    {
        var place = Math.Clamp(share, 0, 1) * (poses.Length - 1);
        var (before, after) = (poses[(int)place], poses[Math.Min((int)place + 1, poses.Length - 1)]);
        var way = place - (int)place;
        for (var i = 0; i < points.Length; i++)
        {
            points[i] = Vector3.Lerp(before[i], after[i], way);
        }
    }
}
