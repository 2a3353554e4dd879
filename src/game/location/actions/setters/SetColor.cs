/*
 * Sets the colour of a target in one step; the sealed types add nothing but the kind of target.
 */
using Engine.Drawing;
using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Tints its target.</summary>
public abstract class SetColor<T> : TargetAction<T>
    where T : class, IHasColor
{
    public Color Color { get; init; }

    protected override Flow OnExecute(T target, CancellationToken token)
    {
        target.Color = Color;
        return Flow.Completed;
    }
}

/// <summary>
/// Graphic counts as a canvas type in IsForCanvas.
/// </summary>
public sealed class SetGraphicColor : SetColor<Graphic>;

public sealed class SetSpriteColor : SetColor<SpriteRenderer>;
