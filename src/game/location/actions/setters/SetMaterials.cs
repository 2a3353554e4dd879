using Engine.Drawing;
using Engine.Ui;
using Game.Location.Actions;

namespace Game.Core.Effects;

/// <summary>Changes the material of a thing on the map.</summary>
public sealed class SetRendererMaterial : TargetAction<SpriteRenderer>
{
    public Material? Material { get; init; }

    protected override Flow OnExecute(SpriteRenderer target, CancellationToken token)
    {
        target.Material = Material;
        return Flow.Completed;
    }
}

/// <summary>Changes the material of an image on the canvas.</summary>
public sealed class SetSpriteMaterial : TargetAction<Image>
{
    public Material? Material { get; init; }

    protected override Flow OnExecute(Image target, CancellationToken token)
    {
        target.Material = Material;
        return Flow.Completed;
    }
}
