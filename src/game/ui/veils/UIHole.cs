using System.Numerics;
using Engine.Ui;

namespace Core.UI;

/// <summary>A veil over everything with a soft round hole; it is seen while this component is switched on.</summary>
public sealed class UIHole : Component
{
    private HoleImage _image = null!;

    /// <summary>Middle of the hole, from (0, 0) lower left to (1, 1) upper right.</summary>
    public Vector2 Center
    {
        get => _image.Center;
        set => _image.Center = value;
    }

    /// <summary>From 0, no hole, to 1, into the corners.</summary>
    public float Radius
    {
        get => _image.Radius;
        set => _image.Radius = value;
    }

    /// <summary>Softness of the hole's edge, from 0 to 1.</summary>
    public float Smooth
    {
        get => _image.Softness;
        set => _image.Softness = value;
    }

    /// <summary>Opacity of the veil, from 0 to 1.</summary>
    public float Alpha
    {
        get => _image.Alpha;
        set => _image.Alpha = value;
    }

    public void SetState(bool on)
    {
        IsEnabled = on;
        _image.IsEnabled = on;
    }

    protected override void OnCreate() => _image = SceneObject.GetOrAdd<HoleImage>();

    protected override void OnEnable() => _image.IsEnabled = true;

    protected override void OnDisable() => _image.IsEnabled = false;
}
