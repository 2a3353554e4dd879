using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>Tweens of what is special to canvas elements, and of colour and opacity.</summary>
public static class CanvasTweens
{
    /// <summary>Moves to a distance from the place between the anchors.</summary>
    public static ValueTween SlideTo(this RectTransform rect, Vector2 anchoredPosition, float duration) =>
        Tween.Property(
            rect,
            static r => r.AnchoredPosition,
            static (r, value) => r.AnchoredPosition = value,
            anchoredPosition,
            duration);

    /// <summary>Leads <see cref="RectTransform.SizeDelta"/> to a size.</summary>
    public static ValueTween SizeTo(this RectTransform rect, Vector2 sizeDelta, float duration) =>
        Tween.Property(rect, static r => r.SizeDelta, static (r, value) => r.SizeDelta = value, sizeDelta, duration);

    /// <summary>Leads to another colour, opacity included.</summary>
    public static ValueTween ColorTo(this IHasColor target, Color color, float duration) =>
        Tween.Property(target, static t => t.Color, static (t, value) => t.Color = value, color, duration);

    /// <summary>Fades to an opacity and keeps the colour.</summary>
    public static ValueTween FadeTo(this IHasColor target, float alpha, float duration) =>
        Tween.Property(
            target, static t => t.Color.A, static (t, value) => t.Color = t.Color.WithAlpha(value), alpha, duration);

    /// <summary>Fades all that belongs together to an opacity.</summary>
    public static ValueTween FadeTo(this IHasAlpha target, float alpha, float duration) =>
        Tween.Property(target, static t => t.Alpha, static (t, value) => t.Alpha = value, alpha, duration);
}
