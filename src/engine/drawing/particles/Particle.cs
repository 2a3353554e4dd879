/*
 * Holds one particle's state and advances it in place, so Move must be called by reference.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>One flying picture. Angles are radians.</summary>
internal struct Particle
{
    public Vector2 Position;
    public Vector2 Velocity;
    public float Size;
    public float Angle;
    public float Spin;
    public float Age;
    public float Life;

    public readonly float Progress => Age / Life;

    public void Move(float seconds, float gravity)
    {
        Age += seconds;
        // Before the position, so this step's fall already counts; y points upward.
        Velocity.Y -= gravity * seconds;
        Position += Velocity * seconds;
        Angle += Spin * seconds;
    }
}
