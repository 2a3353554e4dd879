using System.Numerics;

namespace Game.UI;

/// <summary>Keeps an element of fixed size within its parent: on a screen that is too narrow for it, it is shown smaller.</summary>
public sealed class ShrinkToFit : Component
{
    private RectTransform? _parent;

    protected override void OnEnable()
    {
        _parent = (RectTransform)Transform.Parent!;
        _parent.SizeChanged += Fit;
        Fit();
    }

    protected override void OnDisable() => _parent!.SizeChanged -= Fit;

    private void Fit()
    {
        var room = _parent!.Size / SceneObject.Rect.Size;
        var scale = Math.Min(1, Math.Min(room.X, room.Y));
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
