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
}
