using SkeletonAnimation = Engine.Motion.Skeleton;

namespace Game.Location.Actions.Skeleton;

/// <summary>Tints a figure.</summary>
public sealed class SetSkeletonColor : SetColor<SkeletonAnimation>;

/// <summary>Tints a figure little by little.</summary>
public sealed class DoSkeletonRendererColor : DoColor<DoSkeletonRendererColor, SkeletonAnimation>;

public sealed class DoSkeletonRendererColorExposedParameters : ExposedParameters<DoSkeletonRendererColor>;
