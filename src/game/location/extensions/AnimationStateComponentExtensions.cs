using Core.Common.Extensions;
using Engine.Motion;

namespace Game.Location.Extensions;

public static class AnimationStateComponentExtensions
{
    /// <summary>Plays an animation from its start and tells the seconds of one round. False, with a line in the log, if the figure has none.</summary>
    public static bool TrySetAnimation(this Skeleton skeleton, string animationName, bool loop, out float duration)
    {
        try
        {
            duration = skeleton.SetAnimation(animationName, loop);
            return true;
        }
        catch (ArgumentException error)
        {
            Log.Exception(error);
            duration = 0;
            return false;
        }
    }

    /// <summary>The same for one of several animations.</summary>
    public static bool TrySetRandomAnimation(
        this Skeleton skeleton, IReadOnlyList<string> animationNames, bool loop, out float duration)
    {
        duration = 0;
        return animationNames.Random() is { } name && skeleton.TrySetAnimation(name, loop, out duration);
    }

    /// <summary>Seconds since the animation on a track was set. A figure has one track, number 0.</summary>
    public static float GetTrackTime(this Skeleton skeleton, int trackIndex) => trackIndex == 0 ? skeleton.TrackTime : 0;

    public static void SetTrackTime(this Skeleton skeleton, int trackIndex, float time)
    {
        if (trackIndex == 0)
        {
            skeleton.TrackTime = time;
        }
    }
}
