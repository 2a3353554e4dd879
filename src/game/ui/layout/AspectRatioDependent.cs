using System.Numerics;
using Engine.Drawing;

namespace Core.UI.Components;

/// <summary>Places and scales the object by the shape of the screen, from 4:3 to 21:9.</summary>
public sealed class AspectRatioDependent : Component, IUpdate
{
    public const float MIN_RATIO = 4f / 3;
    public const float MAX_RATIO = 7f / 3;

    private float? _cachedAspect;

    public DrivenVector3? Position { get; set; }

    public DrivenVector3? Scale { get; set; }

    public void ForceUpdate()
    {
        _cachedAspect = null;
        Follow();
    }

    void IUpdate.Update() => Follow();

    private void Follow()
    {
        var ratio = Screen.Size.X / Screen.Size.Y;
        var aspect = Math.Clamp((ratio - MIN_RATIO) / (MAX_RATIO - MIN_RATIO), 0, 1);
        if (_cachedAspect == aspect)
        {
            return;
        }

        _cachedAspect = aspect;
        if (Position is { } position)
        {
            Transform.LocalPosition = position.Lerp(aspect);
            position.Changed?.Invoke();
        }

        if (Scale is { } scale)
        {
            Transform.LocalScale = scale.Lerp(aspect);
            scale.Changed?.Invoke();
        }
    }

    /// <summary>A value on the most upright screen and on the widest one, and what else a change brings about.</summary>
    public sealed record DrivenVector3(Vector3 ValueA, Vector3 ValueB, Action? Changed = null)
    {
        public Vector3 Lerp(float aspect) => Vector3.Lerp(ValueA, ValueB, aspect);
    }
}
