/*
 * Describes the look of building work in three layers, each with its own emitter: dust that
 * spreads and fades, splinters thrown upwards, and sparkles. EffectBuilder puts the first on the
 * effect's own object and the others on child objects.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>A house has been worked on: dust all round it, and bits of wood that nobody needed.</summary>
[Template("Assets/GameAssets/Effects/Construction")]
internal static class Construction
{
    /// <summary>
    /// The duration of 1.1 outlasts the longest life, 1 for a sparkle. Splinters at 800 straight up
    /// turn after about 0.42 seconds and are back at their starting height after 0.84, within their
    /// longest life of 0.95.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "Construction",
        duration: 1.1f,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/puff"),
            Burst = 16,
            Life = new Between(0.55f, 0.85f),
            Radius = 90,
            Speed = new Between(140, 330),
            Spin = new Between(-60, 60),
            Size = new Between(130, 220),
            SizeOverLife = [0.5f, 1, 1.05f, 0.8f],
            ColorOverLife = [Color.White, Color.White.WithAlpha(0.85f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/splinter"),
            Burst = 9,
            Life = new Between(0.7f, 0.95f),
            Radius = 60,
            Direction = new Between(20, 160),
            Speed = new Between(480, 800),
            Gravity = 1900,
            Spin = new Between(-500, 500),
            Size = new Between(48, 80),
            SizeOverLife = [1, 1, 0.7f],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 8,
            Life = new Between(0.6f, 1),
            Radius = 150,
            Speed = new Between(80, 220),
            Size = new Between(50, 90),
            SizeOverLife = [0, 0.3f, 1, 0],
        });
}
