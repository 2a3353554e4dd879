using System.Numerics;

namespace Core.UI.Components;

/// <summary>Shrinks the children of a column that has become too high for them. It never lets them grow again.</summary>
public sealed class Autoscale : Component, ILateUpdate
{
    private float _scale = 1;

    public RectTransform Parent { get; set; } = null!;

    void ILateUpdate.LateUpdate()
    {
        var room = Parent.Size.Y;
        var sum = 0f;
        foreach (var child in Parent.Children)
        {
            sum += child is RectTransform rect ? rect.Size.Y : 0;
        }

        var scale = room / sum;
        if (sum <= room || Math.Abs(scale - _scale) < 1e-6f)
        {
            return;
        }

        _scale = scale;
        foreach (var child in Parent.Children)
        {
            if (child is RectTransform rect)
            {
                rect.LocalScale = new Vector3(scale, scale, 1);
                rect.SetSize(rect.Size with { Y = rect.Size.Y * scale });
            }
        }
    }
}
