using Engine.Scenes;

namespace Engine.Motion;

/// <summary>What can be set on any tween, right after it was made.</summary>
public static class TweenSettings
{
    /// <summary>Starts after this many seconds; a value then starts from where it is at that time.</summary>
    public static T After<T>(this T tween, float seconds)
        where T : Tween
    {
        tween.Delay = Math.Max(0, seconds);
        return tween;
    }

    /// <summary>Plays this many rounds; -1 for ever.</summary>
    public static T Repeat<T>(this T tween, int rounds, LoopType loopType = LoopType.Restart)
        where T : Tween
    {
        tween.Rounds = rounds;
        tween.LoopType = loopType;
        return tween;
    }

    /// <summary>Runs by real time, whatever the game's speed.</summary>
    public static T Unscaled<T>(this T tween)
        where T : Tween
    {
        tween.IsUnscaled = true;
        return tween;
    }

    /// <summary>Ends the tween with this object or component. Tweens of properties do so by themselves.</summary>
    public static T LiveWith<T>(this T tween, Living life)
        where T : Tween
    {
        tween.Life = life;
        return tween;
    }

    /// <summary>Lets the tween be found and killed by this object.</summary>
    public static T WithTarget<T>(this T tween, object target)
        where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    /// <summary>Lets the tween be killed by this name or number.</summary>
    public static T WithId<T>(this T tween, object id)
        where T : Tween
    {
        tween.Id = id;
        return tween;
    }

    /// <summary>Makes a call when the end is reached, or jumped to.</summary>
    public static T OnComplete<T>(this T tween, Action call)
        where T : Tween
    {
        tween.Completed += call;
        return tween;
    }

    /// <summary>Makes a call when the tween is over, however it ended.</summary>
    public static T OnKill<T>(this T tween, Action call)
        where T : Tween
    {
        tween.Killed += call;
        return tween;
    }
}
