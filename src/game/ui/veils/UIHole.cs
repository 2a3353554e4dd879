using System.Numerics;
using Engine.Ui;

namespace Core.UI;

/// <summary>A veil over everything with a soft round hole; it is seen while this component is switched on.</summary>
public sealed class UIHole : Component
{
    /// <summary>Middle of the hole, from (0, 0) lower left to (1, 1) upper right.</summary>
    public Vector2 Center
    {
        get => Image.Center;
        set => Image.Center = value;
    }

    /// <summary>From 0, no hole, to 1, into the corners.</summary>
    public float Radius
    {
        get => Image.Radius;
        set => Image.Radius = value;
    }

    /// <summary>Softness of the hole's edge, from 0 to 1.</summary>
    public float Smooth
    {
        get => Image.Softness;
        set => Image.Softness = value;
    }

    /// <summary>Opacity of the veil, from 0 to 1.</summary>
    public float Alpha
    {
        get => Image.Alpha;
        set => Image.Alpha = value;
    }

    // The view around it may use it before it is created itself.
    private HoleImage Image => field ??= SceneObject.GetOrAdd<HoleImage>();

    public void SetState(bool on)
    {
        IsEnabled = on;
        Image.IsEnabled = on;
    }

    protected override void OnEnable() => Image.IsEnabled = true;

    protected override void OnDisable() => Image.IsEnabled = false;
}
