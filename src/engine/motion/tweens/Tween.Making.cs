using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

public abstract partial class Tween
{
    /// <summary>Leads a number from one value to another and hands over each step.</summary>
    public static ValueTween Value(float from, float to, float duration, Action<float> set) =>
        Value(from, to, duration, set, Blend.Float);

    /// <summary>Leads a whole number, such as a counter, from one value to another.</summary>
    public static ValueTween Value(long from, long to, float duration, Action<long> set) =>
        Value(from, to, duration, set, Blend.Long);

    /// <summary>Leads a point from one place to another.</summary>
    public static ValueTween Value(Vector3 from, Vector3 to, float duration, Action<Vector3> set) =>
        Value(from, to, duration, set, Blend.Vector3);

    /// <summary>Leads a colour to another.</summary>
    public static ValueTween Value(Color from, Color to, float duration, Action<Color> set) =>
        Value(from, to, duration, set, Blend.Color);

    /// <summary>
    /// Leads any property of an object from its value to another. The tween lives as long as the object.
    /// </summary>
    public static ValueTween Property<T>(T target, Func<T, float> get, Action<T, float> set, float to, float duration)
        where T : class => Property(target, get, set, to, duration, Blend.Float);

    /// <inheritdoc cref="Property{T}(T, Func{T, float}, Action{T, float}, float, float)"/>
    public static ValueTween Property<T>(
        T target, Func<T, Vector2> get, Action<T, Vector2> set, Vector2 to, float duration)
        where T : class => Property(target, get, set, to, duration, Blend.Vector2);

    /// <inheritdoc cref="Property{T}(T, Func{T, float}, Action{T, float}, float, float)"/>
    public static ValueTween Property<T>(
        T target, Func<T, Vector3> get, Action<T, Vector3> set, Vector3 to, float duration)
        where T : class => Property(target, get, set, to, duration, Blend.Vector3);

    /// <inheritdoc cref="Property{T}(T, Func{T, float}, Action{T, float}, float, float)"/>
    public static ValueTween Property<T>(T target, Func<T, Color> get, Action<T, Color> set, Color to, float duration)
        where T : class => Property(target, get, set, to, duration, Blend.Color);

    internal static ValueTween Property<TTarget, TValue>(
        TTarget target,
        Func<TTarget, TValue> get,
        Action<TTarget, TValue> set,
        TValue to,
        float duration,
        Blend<TValue> blend)
        where TTarget : class =>
        new ValueTween<TTarget, TValue>(target, get, set, to, duration, blend)
        {
            Target = target,
            Life = target as Living ?? (target as Transform)?.SceneObject,
        };

    private static ValueTween<Action<T>, T> Value<T>(T from, T to, float duration, Action<T> set, Blend<T> blend) =>
        new(set, _ => from, static (set, value) => set(value), to, duration, blend);
}
