/*
 * Fades a canvas group to EndValue over Duration.
 */
using Engine.Motion;
using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Fades a group of canvas elements.</summary>
public sealed class DoCanvasGroupFade : TweenAction<CanvasGroup>
{
    public float? StartValue { get; init; }

    public float EndValue { get; init; }

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        // This only logs: the base method is called either way and deals with the missing target.
        if (!Target.IsAlive())
        {
            Log.Error("{DoCanvasGroupFade} canvas group is null");
        }

        return base.OnExecute(context, token);
    }

    protected override Tween Start(CanvasGroup target)
    {
        // A StartValue makes the group jump to it before the fade is created; null keeps the
        // present alpha.
        target.Alpha = StartValue ?? target.Alpha;
        return target.FadeTo(EndValue, Duration);
    }
}
