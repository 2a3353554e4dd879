using Engine.Motion;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;

namespace Game.Expedition.Characters;

/// <summary>Which animation of a drawn figure is meant by what people do.</summary>
internal static class FigureAnimations
{
    public static AnimationBehaviour Create(Skeleton figure)
    {
        return new AnimationBehaviour
        {
            Action = new AnimationSwitch
            {
                // A new blow or a new sigh begins anew. Who walks on just walks on.
                Cases =
                [
                    Once(AnimationType.Tap, "wave"),
                    new() { Key = AnimationType.Idle, EnterAction = Do("idle") },
                    Once(AnimationType.IdleEmotion, "look"),
                    Work(AnimationType.WorkHammerLeft, "build", isRight: false),
                    Work(AnimationType.WorkHammerRight, "build", isRight: true),
                    Work(AnimationType.WorkCollectLeft, "pick", isRight: false),
                    Work(AnimationType.WorkCollectRight, "pick", isRight: true),
                    Work(AnimationType.WorkPickaxeLeft, "dig", isRight: false),
                    Work(AnimationType.WorkPickaxeRight, "dig", isRight: true),
                    Work(AnimationType.WorkAxeLeft, "chop", isRight: false),
                    Work(AnimationType.WorkAxeRight, "chop", isRight: true),
                    Go(AnimationType.WalkUpLeft, "walk", isUp: true, isRight: false),
                    Go(AnimationType.WalkUpRight, "walk", isUp: true, isRight: true),
                    Go(AnimationType.WalkDownLeft, "walk", isUp: false, isRight: false),
                    Go(AnimationType.WalkDownRight, "walk", isUp: false, isRight: true),
                    Go(AnimationType.RunUpLeft, "run", isUp: true, isRight: false),
                    Go(AnimationType.RunUpRight, "run", isUp: true, isRight: true),
                    Go(AnimationType.RunDownLeft, "run", isUp: false, isRight: false),
                    Go(AnimationType.RunDownRight, "run", isUp: false, isRight: true),
                ],
            },
        };

        Act Do(string deed) => new() { Target = figure, Deed = deed };

        AnimationSwitch.Case Once(AnimationType type, string deed) => new()
        {
            Key = type,
            CanReuseSameCase = true,
            EnterAction = new Act { Target = figure, Deed = deed, IsOnce = true },
        };

        AnimationSwitch.Case Work(AnimationType type, string deed, bool isRight) => new()
        {
            Key = type,
            CanReuseSameCase = true,
            EnterAction = new Act { Target = figure, Deed = deed, IsRight = isRight },
        };

        AnimationSwitch.Case Go(AnimationType type, string deed, bool isUp, bool isRight) => new()
        {
            Key = type,
            CanReuseSameCase = true,
            EnterAction = new Act { Target = figure, Deed = deed, IsUp = isUp, IsRight = isRight },
        };
    }
}
