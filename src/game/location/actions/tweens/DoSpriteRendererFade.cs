using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Fades a picture of the map and keeps its tint.</summary>
public sealed class DoSpriteRendererFade : TweenAction<SpriteRenderer>
{
    public float? SourceAlpha { get; init; }

    public float TargetAlpha { get; init; }

    protected override Tween Start(SpriteRenderer target)
    {
        target.SetFade(SourceAlpha ?? target.Color.A);
        return target.FadeTo(TargetAlpha, Duration);
    }
}
