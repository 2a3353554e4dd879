using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Tints its target little by little. What else tints or fades it is taken back.</summary>
public abstract class DoColor<TAction, T> : SharedTweenAction<TAction, T>
    where TAction : DoColor<TAction, T>, new()
    where T : class, IHasColor
{
    /// <summary>Where it begins; the present colour if none is given.</summary>
    public Color? SourceColor { get; init; }

    public Color TargetColor { get; init; }

    public Curve? AnimationCurve { get; init; }

    public int LoopsCount { get; init; } = 1;

    public LoopType LoopType { get; init; }

    protected override Tween Start(T target)
    {
        RunningTweens.Current.TakeBack(target);
        target.Color = SourceColor ?? target.Color;
        return target.ColorTo(TargetColor, Duration).With(AnimationCurve).Repeat(Math.Max(1, LoopsCount), LoopType);
    }
}

public sealed class DoGraphicColor : DoColor<DoGraphicColor, Graphic>;

public sealed class DoSpriteRendererColor : DoColor<DoSpriteRendererColor, SpriteRenderer>;
