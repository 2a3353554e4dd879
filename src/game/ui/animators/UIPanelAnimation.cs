namespace Core.UI;

/// <summary>A part that moves its own way while its owner shows or hides.</summary>
public sealed record UIPanelAnimation(RectTransform Transform, UIAnimation ShowAnimation, UIAnimation HideAnimation);
