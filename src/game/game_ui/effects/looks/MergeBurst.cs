/*
 * Describes the look of a merge with three emitters: one ring that grows and fades on the spot,
 * four large sparkles and three small, faster ones.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>Two things have become one: a flash and seven sparkles.</summary>
[Template("Assets/GameAssets/Effects/MergeBurst")]
internal static class MergeBurst
{
    /// <summary>
    /// The duration of 0.65 outlasts the longest life of 0.6. The ring grows from 120 to 300 units,
    /// 0.4 to 1 times its size, and is gone after 0.3 seconds, so the sparkles are seen last.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "MergeBurst",
        duration: 0.65f,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/ring"),
            Burst = 1,
            Life = 0.3f,
            Speed = 0,
            Size = 300,
            SizeOverLife = [0.4f, 0.8f, 0.95f, 1],
            ColorOverLife = [Color.White, Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 4,
            Life = new Between(0.46f, 0.6f),
            Radius = 56,
            Speed = new Between(270, 340),
            Gravity = 260,
            Spin = new Between(-120, 120),
            Size = new Between(62, 78),
            SizeOverLife = [0.5f, 1, 0.85f, 0],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 3,
            Life = new Between(0.34f, 0.46f),
            Speed = new Between(380, 450),
            Gravity = 200,
            Size = new Between(32, 42),
            SizeOverLife = [0.6f, 1, 0],
        });
}
