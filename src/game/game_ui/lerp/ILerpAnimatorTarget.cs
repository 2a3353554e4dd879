using System.Numerics;

namespace Game.Lerp;

/// <summary>Where a motion leads. It is asked anew at every step, so it may move.</summary>
public interface ILerpAnimatorTarget
{
    Vector3 LocalPosition { get; }

    Vector3 Position { get; }

    Vector3 LocalEulerAngles { get; }

    Vector3 EulerAngles { get; }

    Vector3 LocalScale { get; }
}
