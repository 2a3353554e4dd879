using System.Numerics;

namespace Core.UI.Components;

/// <summary>Shows an element as large as it must be to cover its parent, whatever that one's shape.</summary>
public sealed class GrowToCover : Component
{
    private RectTransform? _parent;

    protected override void OnEnable()
    {
        _parent = (RectTransform)Transform.Parent!;
        _parent.SizeChanged += Cover;
        Cover();
    }

    protected override void OnDisable() => _parent!.SizeChanged -= Cover;

    private void Cover()
    {
        var missing = _parent!.Size / SceneObject.Rect.Size;
        Transform.LocalScale = new Vector3(Math.Max(missing.X, missing.Y));
    }
}
