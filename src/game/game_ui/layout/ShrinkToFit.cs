using System.Numerics;

namespace Game.UI;

/// <summary>
/// Keeps an element within its parent. On a screen that is too narrow for it, it first becomes narrower, as far as it may,
/// and is then shown smaller. It is always as high as its parent.
/// </summary>
public sealed class ShrinkToFit : Component
{
    private RectTransform? _parent;
    private Vector2 _size;

    /// <summary>The least width that its content needs.</summary>
    public required float MinimumWidth { get; init; }

    protected override void OnCreate() => _size = SceneObject.Rect.Size;

    protected override void OnEnable()
    {
        _parent = (RectTransform)Transform.Parent!;
        _parent.SizeChanged += Fit;
        Fit();
    }

    protected override void OnDisable() => _parent!.SizeChanged -= Fit;

    private void Fit()
    {
        var room = _parent!.Size;
        var scale = Math.Min(1, Math.Min(room.X / MinimumWidth, room.Y / _size.Y));
        Transform.LocalScale = new Vector3(scale, scale, 1);
        SceneObject.Rect.SizeDelta = new Vector2(Math.Clamp(room.X / scale, MinimumWidth, _size.X), room.Y / scale);
    }
}
