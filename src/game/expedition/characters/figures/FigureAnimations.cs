/*
 * Maps the animation types of rest, work and movement to actions that play on one drawn figure.
 * Create gives them the same Posture, and through it an action learns what the last one left
 * behind: Work stores its deed there, and Relax plays "done" before "idle" when it finds a work
 * deed. Jobs reach the result through CharacterJob.Animate, which looks it up as a property of the
 * entity.
 */
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Location.Actions;

namespace Game.Expedition.Characters;

/// <summary>What drawn figures do to be seen walking, working and resting.</summary>
internal static class FigureAnimations
{
    /// <summary>
    /// Deeds are the first half of an animation's name: WorkAxeLeft sets FlipX to false and loops
    /// "chop_down", or "chop_up" if the figure already looks away. A new work deed must be added to
    /// the list in Relax too, or the figure goes idle without "done".
    /// </summary>
    public static AnimationBehaviour Create(Posture posture) => new()
    {
        Action = new AnimationSwitch
        {
            Cases =
            [
                Case(AnimationType.Idle, new Relax { Target = posture }),
                Case(AnimationType.IdleEmotion, new Gesture { Target = posture, Deeds = ["look", "stretch"] }),
                Case(AnimationType.Tap, new Gesture { Target = posture, Deeds = ["wave"] }),
                Case(AnimationType.WorkHammerLeft, new Work { Target = posture, Deed = "build", IsRight = false }),
                Case(AnimationType.WorkHammerRight, new Work { Target = posture, Deed = "build", IsRight = true }),
                Case(AnimationType.WorkCollectLeft, new Work { Target = posture, Deed = "pick", IsRight = false }),
                Case(AnimationType.WorkCollectRight, new Work { Target = posture, Deed = "pick", IsRight = true }),
                Case(AnimationType.WorkPickaxeLeft, new Work { Target = posture, Deed = "dig", IsRight = false }),
                Case(AnimationType.WorkPickaxeRight, new Work { Target = posture, Deed = "dig", IsRight = true }),
                Case(AnimationType.WorkAxeLeft, new Work { Target = posture, Deed = "chop", IsRight = false }),
                Case(AnimationType.WorkAxeRight, new Work { Target = posture, Deed = "chop", IsRight = true }),
                Case(AnimationType.WalkUpLeft, new Go { Target = posture, IsRun = false, IsUp = true, IsRight = false }),
                Case(AnimationType.WalkUpRight, new Go { Target = posture, IsRun = false, IsUp = true, IsRight = true }),
                Case(AnimationType.WalkDownLeft, new Go { Target = posture, IsRun = false, IsUp = false, IsRight = false }),
                Case(AnimationType.WalkDownRight, new Go { Target = posture, IsRun = false, IsUp = false, IsRight = true }),
                Case(AnimationType.RunUpLeft, new Go { Target = posture, IsRun = true, IsUp = true, IsRight = false }),
                Case(AnimationType.RunUpRight, new Go { Target = posture, IsRun = true, IsUp = true, IsRight = true }),
                Case(AnimationType.RunDownLeft, new Go { Target = posture, IsRun = true, IsUp = false, IsRight = false }),
                Case(AnimationType.RunDownRight, new Go { Target = posture, IsRun = true, IsUp = false, IsRight = true }),
            ],
        },
    };

    /// <summary>
    /// Go and Work only start a loop and complete at once, so it plays on until another deed begins
    /// on the same posture.
    /// </summary>
    private static AnimationSwitch.Case Case(AnimationType type, IAction action) =>
        new() { Key = type, EnterAction = action, CanReuseSameCase = true };
}
