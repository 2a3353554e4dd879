using Engine.Motion;
using Game.Location.Actions;
using Game.Location.Extensions;

namespace Game.Expedition.Characters;

/// <summary>
/// Lets a drawn figure do something, seen from the side that it shows: "chop" is the animation "chop_down", or "chop_up"
/// of somebody who looks away.
/// </summary>
public sealed class Act : TargetAction<Skeleton>
{
    public required string Deed { get; init; }

    /// <summary>Whether it looks away from the player; it stays as it is if nothing is said.</summary>
    public bool? IsUp { get; init; }

    public bool? IsRight { get; init; }

    /// <summary>Whether it is done one time, and waited for.</summary>
    public bool IsOnce { get; init; }

    public static bool LooksUp(Skeleton figure) => figure.AnimationName.EndsWith("_up", StringComparison.Ordinal);

    public static string Name(string deed, bool isUp) => $"{deed}_{(isUp ? "up" : "down")}";

    protected override Flow OnExecute(Skeleton target, CancellationToken token)
    {
        var isUp = IsUp ?? LooksUp(target);
        target.FlipX = IsRight ?? target.FlipX;
        return target.TrySetAnimation(Name(Deed, isUp), loop: !IsOnce, out var duration) && IsOnce
            ? Flow.Delay(duration, token)
            : Flow.Completed;
    }
}
