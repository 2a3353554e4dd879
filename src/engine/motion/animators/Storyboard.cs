using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// What moves in an <see cref="Animator"/>'s state or a <see cref="Timeline"/>. Each line leads one property of one
/// part from a value to another, from the given second on, for the given seconds or to the end.
/// </summary>
public sealed class Storyboard
{
    private readonly Sequence _clips;
    private readonly float _length;

    internal Storyboard(Sequence clips, float length) => (_clips, _length) = (clips, length);

    /// <summary>Scales width and height alike.</summary>
    public Storyboard Scale(
        Transform part, float from, float to, Easing ease = default, float at = 0, float? duration = null) =>
        Scale(part, new Vector2(from), new Vector2(to), ease, at, duration);

    /// <summary>Scales width and height.</summary>
    public Storyboard Scale(
        Transform part, Vector2 from, Vector2 to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, static (t, scale) => t.LocalScale = new Vector3(scale, 1), from, to, Blend.Vector2, ease, at, duration);

    /// <summary>Moves a part within its parent; an element of the canvas, from its place between the anchors.</summary>
    public Storyboard Move(
        Transform part, Vector2 from, Vector2 to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, MovePart, from, to, Blend.Vector2, ease, at, duration);

    /// <summary>Turns a part; positive degrees turn left, and 360 is a full turn.</summary>
    public Storyboard Rotate(
        Transform part, float from, float to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, static (t, angle) => t.LocalEuler = new Vector3(0, 0, angle), from, to, Blend.Float, ease, at, duration);

    /// <summary>Fades a group.</summary>
    public Storyboard Fade(
        IHasAlpha part, float from, float to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, static (p, alpha) => p.Alpha = alpha, from, to, Blend.Float, ease, at, duration);

    /// <summary>Fades a single graphic or sprite.</summary>
    public Storyboard Fade(
        IHasColor part, float from, float to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, static (p, alpha) => p.Color = p.Color.WithAlpha(alpha), from, to, Blend.Float, ease, at, duration);

    /// <summary>Tints a graphic or sprite.</summary>
    public Storyboard Tint(
        IHasColor part, Color from, Color to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(part, static (p, color) => p.Color = color, from, to, Blend.Color, ease, at, duration);

    /// <summary>Leads anything else.</summary>
    public Storyboard Value(
        Action<float> set, float from, float to, Easing ease = default, float at = 0, float? duration = null) =>
        Lead(set, static (apply, value) => apply(value), from, to, Blend.Float, ease, at, duration);

    /// <summary>Switches a part on or off at this second.</summary>
    public Storyboard Switch(SceneObject part, bool active, float at = 0)
    {
        _clips.CallAt(at, () => part.SetActive(active));
        return this;
    }

    private static void MovePart(Transform part, Vector2 position)
    {
        if (part is RectTransform rect)
        {
            rect.AnchoredPosition = position;
        }
        else
        {
            part.LocalPosition = new Vector3(position, part.LocalPosition.Z);
        }
    }

    private Storyboard Lead<TPart, TValue>(
        TPart part,
        Action<TPart, TValue> set,
        TValue from,
        TValue to,
        Blend<TValue> blend,
        Easing ease,
        float at,
        float? duration)
        where TPart : class
    {
        _clips.Insert(at, Tween.Property(part, _ => from, set, to, duration ?? (_length - at), blend).With(ease));
        return this;
    }
}
