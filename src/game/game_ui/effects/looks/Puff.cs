/*
 * Describes a short cloud burst with a single emitter, which therefore sits on the effect's own
 * object.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>Something has appeared: little clouds make room for it.</summary>
[Template("Assets/GameAssets/Effects/Puff")]
internal static class Puff
{
    /// <summary>
    /// The duration of 0.5 just outlasts the longest life of 0.48; raise both together, or clouds
    /// may be cut off.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "Puff",
        duration: 0.5f,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/puff"),
            Burst = 7,
            Life = new Between(0.34f, 0.48f),
            Radius = 12,
            Speed = new Between(150, 230),
            Spin = new Between(-70, 70),
            Size = new Between(62, 92),
            SizeOverLife = [0.55f, 1, 1, 0.7f],
            ColorOverLife = [Color.White, Color.White.WithAlpha(0.85f), Color.White.WithAlpha(0)],
        });
}
