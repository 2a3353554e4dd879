/*
 * Replaces or shifts single coordinates of vectors and transforms. Vectors are structs, so the
 * With and Add helpers return a changed copy, and a caller who drops the result has changed
 * nothing. The transform setters build on them: they read the whole position or rotation, swap one
 * coordinate and assign the whole back, which leaves the other two as they were read.
 */
using System.Numerics;

namespace Core.Common.Extensions;

/// <summary>One coordinate at a time.</summary>
public static partial class TransformExtensions
{
    public static Vector2 WithX(this Vector2 vector, float value) => vector with { X = value };

    public static Vector2 WithY(this Vector2 vector, float value) => vector with { Y = value };

    public static Vector3 WithX(this Vector3 vector, float value) => vector with { X = value };

    public static Vector3 WithY(this Vector3 vector, float value) => vector with { Y = value };

    public static Vector3 WithZ(this Vector3 vector, float value) => vector with { Z = value };

    /// <summary>
    /// Shifts by the value instead of replacing with it: from (1, 2, 3), AddX with 5 gives (6, 2,
    /// 3), while WithX gives (5, 2, 3).
    /// </summary>
    public static Vector3 AddX(this Vector3 vector, float value) => vector with { X = vector.X + value };

    public static Vector3 AddY(this Vector3 vector, float value) => vector with { Y = vector.Y + value };

    public static Vector3 AddZ(this Vector3 vector, float value) => vector with { Z = vector.Z + value };

    /// <summary>Moves the object in the world.</summary>
    public static void SetY(this Transform transform, float value) => transform.Position = transform.Position.WithY(value);

    /// <inheritdoc cref="SetY"/>
    public static void SetZ(this Transform transform, float value) => transform.Position = transform.Position.WithZ(value);

    /// <summary>Turns the object in the world.</summary>
    public static void SetRotationZ(this Transform transform, float degrees) => transform.Euler = transform.Euler.WithZ(degrees);

    /// <summary>Turns the object within its parent.</summary>
    public static void SetLocalRotationZ(this Transform transform, float degrees) =>
        transform.LocalEuler = transform.LocalEuler.WithZ(degrees);
}
