using System.Numerics;

namespace Game.UI;

/// <summary>Scales an element of a given size so that it fits into its parent, or covers it.</summary>
public sealed class RectScaler : Component
{
    private RectTransform? _parent;

    public enum ScaleMode
    {
        /// <summary>All of it lies within the parent.</summary>
        FitByWeight = 0,

        /// <summary>It covers all of the parent.</summary>
        FitByHeight = 1,
    }

    public ScaleMode Mode { get; init; }

    protected override void OnEnable() => Follow(Transform.Parent as RectTransform);

    protected override void OnDisable() => Follow(null);

    protected override void OnParentChange()
    {
        if (IsActiveAndEnabled)
        {
            Follow(Transform.Parent as RectTransform);
        }
    }

    private void Follow(RectTransform? parent)
    {
        _parent?.SizeChanged -= UpdateScale;
        _parent = parent;
        _parent?.SizeChanged += UpdateScale;
        UpdateScale();
    }

    private void UpdateScale()
    {
        if (_parent is not null)
        {
            var ratio = _parent.Size / SceneObject.Rect.Size;
            var scale = Mode == ScaleMode.FitByWeight ? Math.Min(ratio.X, ratio.Y) : Math.Max(ratio.X, ratio.Y);
            Transform.LocalScale = new Vector3(scale, scale, 1);
        }
    }
}
