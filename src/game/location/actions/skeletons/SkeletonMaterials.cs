/*
 * Gives one material to the sprite renderers under a figure, or clears it. The reset has no loop
 * of its own: it runs the setter with Material left null.
 */
using Engine.Drawing;
using SkeletonAnimation = Engine.Motion.Skeleton;

namespace Game.Location.Actions.Skeleton;

/// <summary>Changes the material of a whole figure.</summary>
public sealed class SetSkeletonCustomMaterial : TargetAction<SkeletonAnimation>
{
    public Material? Material { get; init; }

    protected override Flow OnExecute(SkeletonAnimation target, CancellationToken token)
    {
        var parts = new List<SpriteRenderer>();
        // Inactive parts are included, or they would show their old material once switched on.
        target.SceneObject.GetAllInChildren(parts, includeInactive: true);
        parts.ForEach(part => part.Material = Material);
        return Flow.Completed;
    }
}

/// <summary>Shows a figure as it is drawn again.</summary>
public sealed class ResetSkeletonCustomMaterial : TargetAction<SkeletonAnimation>
{
    /// <summary>
    /// The figure is also the context here, so the inner run ends with it.
    /// </summary>
    protected override Flow OnExecute(SkeletonAnimation target, CancellationToken token) =>
        new SetSkeletonCustomMaterial { Target = target }.Execute(target, token);
}
