using Core.Common.Components;

namespace Game.Effects;

/// <summary>Lends the views of effects.</summary>
public interface IEffectInstantiator
{
    Flow<SceneObject?> Spawn(AssetReference<SceneObject>? asset, CancellationToken token);

    void Despawn(SceneObject view);
}
