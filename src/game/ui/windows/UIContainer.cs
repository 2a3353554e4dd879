using Core.UI.Components;
using Engine.Motion;

namespace Core.UI;

/// <summary>The parts that every window has, or may have: what lies behind it, its body, how the body moves.</summary>
public sealed class UIContainer : Component
{
    /// <summary>Dims what lies behind. A window without a veil comes and goes without motion.</summary>
    public UIVeil? Veil { get; set; }

    /// <summary>The body, which is scaled and slid.</summary>
    public RectTransform? Root { get; set; }

    public UIAnimator? UIAnimator { get; set; }

    /// <summary>Plays motion drawn for this window, in place of the slide.</summary>
    public Animator? Animator { get; set; }

    /// <summary>Seconds after which the animated window counts as shown.</summary>
    public float AnimatorShowDuration { get; set; } = 0.5f;

    /// <summary>Seconds after which the animated window goes.</summary>
    public float AnimatorHideDuration { get; set; } = 0.35f;

    public ClickHandler? Close { get; set; }
}
