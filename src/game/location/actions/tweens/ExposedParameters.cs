using Engine.Assets;

namespace Game.Location.Actions;

/// <summary>A config with a motion that several actions share, each for its own target.</summary>
public abstract class ExposedParameters<TAction> : ConfigAsset
    where TAction : new()
{
    private readonly TAction _parameters = new();

    public TAction Parameters => _parameters;
}

public sealed class DoGraphicColorExposedParameters : ExposedParameters<DoGraphicColor>;

public sealed class DoSpriteRendererColorExposedParameters : ExposedParameters<DoSpriteRendererColor>;

public sealed class DoTransformLocalMoveExposedParameters : ExposedParameters<DoTransformLocalMove>;

public sealed class DoTransformScaleExposedParameters : ExposedParameters<DoTransformScale>;
