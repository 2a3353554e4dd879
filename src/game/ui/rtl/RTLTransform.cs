namespace Core.UI.Components.RTL;

/// <summary>Mirrors the object, as an arrow that points onward.</summary>
public sealed class RTLTransform : RTLComponent
{
    private float _scale;

    protected override void OnCreate() => _scale = Transform.LocalScale.X;

    protected override void Validate(bool rtl) =>
        Transform.LocalScale = Transform.LocalScale with { X = rtl ? -_scale : _scale };
}
