using Engine.Scenes;

namespace Engine.Motion;

/// <summary>A part of a figure and its place of rest.</summary>
internal sealed class SkeletonPart(Transform transform, bool isOnTop, bool isTool)
{
    private readonly Pose _rest = new(
        transform.LocalPosition.X, transform.LocalPosition.Y, transform.LocalEuler.Z, transform.LocalScale.X, transform.LocalScale.Y);

    private Pose _shown;
    private Pose _last;

    public SceneObject SceneObject => transform.SceneObject;

    /// <summary>Lets the next motion begin where the part is now.</summary>
    public void Keep() => _last = _shown;

    /// <summary>Puts the part where a motion has it at this share of a round. Parts on top turn the figure round.</summary>
    /// <param name="motion">What it does; without any it rests.</param>
    /// <param name="time">The share of the round.</param>
    /// <param name="unit">World units in a picture unit.</param>
    /// <param name="isFlipped">Whether the figure looks to the other side.</param>
    /// <param name="blend">How far the part has come from the motion before to this one.</param>
    public void Show(PartMotion? motion, float time, float unit, bool isFlipped, float blend)
    {
        _shown = new Pose(
            _rest.X + ((motion?.X?.Evaluate(time) ?? 0) * unit),
            _rest.Y + ((motion?.Y?.Evaluate(time) ?? 0) * unit),
            _rest.Angle + (motion?.Rotation?.Evaluate(time) ?? 0),
            _rest.Width * (motion?.ScaleX?.Evaluate(time) ?? 1),
            _rest.Height * (motion?.ScaleY?.Evaluate(time) ?? 1));
        if (isTool)
        {
            if (motion is not null && !SceneObject.IsActiveSelf)
            {
                // It was nowhere before, so it grows in the hand.
                _last = _shown with { Width = 0, Height = 0 };
            }

            SceneObject.SetActive(motion is not null);
        }

        if (blend < 1)
        {
            _shown = Pose.Blend(_last, _shown, blend);
        }

        var side = isFlipped && isOnTop ? -1 : 1;
        transform.LocalPosition = transform.LocalPosition with { X = side * _shown.X, Y = _shown.Y };
        transform.LocalEuler = transform.LocalEuler with { Z = side * _shown.Angle };
        transform.LocalScale = transform.LocalScale with { X = side * _shown.Width, Y = _shown.Height };
    }

    private readonly record struct Pose(float X, float Y, float Angle, float Width, float Height)
    {
        public static Pose Blend(in Pose from, in Pose to, float share) => new(
            float.Lerp(from.X, to.X, share),
            float.Lerp(from.Y, to.Y, share),
            float.Lerp(from.Angle, to.Angle, share),
            float.Lerp(from.Width, to.Width, share),
            float.Lerp(from.Height, to.Height, share));
    }
}
