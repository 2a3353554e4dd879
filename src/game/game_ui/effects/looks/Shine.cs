/*
 * Describes a large glow that swells on the spot while fourteen sparkles rise out of it.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>A house is a little better than before: it lights up, and sparkles rise from it.</summary>
[Template("Assets/GameAssets/Effects/Shine")]
internal static class Shine
{
    /// <summary>
    /// The glow grows from 310 to 682 units and starts and ends at an alpha of 0, so it neither
    /// pops in nor out. Directions of 70 to 110 keep the sparkles within 20 degrees of straight up.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "Shine",
        duration: 1,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/glow"),
            Burst = 1,
            Life = 0.6f,
            Speed = 0,
            Size = 620,
            SizeOverLife = [0.5f, 1, 1.1f],
            ColorOverLife = [Color.White.WithAlpha(0), Color.White.WithAlpha(0.8f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 14,
            Life = new Between(0.55f, 0.95f),
            Radius = 130,
            Direction = new Between(70, 110),
            Speed = new Between(140, 360),
            Spin = new Between(-90, 90),
            Size = new Between(44, 84),
            SizeOverLife = [0.3f, 1, 0.9f, 0],
        });
}
