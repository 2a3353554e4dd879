using System.Numerics;

namespace Core.UI.Components;

/// <summary>Stays readable within something that is mirrored.</summary>
public sealed class NonMirrored : Component
{
    /// <summary>The scale where nothing above is mirrored.</summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    protected override void OnStart() => Straighten();

    protected override void OnParentChange() => Straighten();

    private void Straighten()
    {
        var above = Vector3.One;
        for (var place = Transform.Parent; place is not null; place = place.Parent)
        {
            above *= place.LocalScale;
        }

        Transform.LocalScale = new Vector3(above.X < 0 ? -Scale.X : Scale.X, above.Y < 0 ? -Scale.Y : Scale.Y, 1);
    }
}
