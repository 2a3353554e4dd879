/*
 * Describes the look of something coming free: a brief glow, six shards that fly off and fall, and
 * four sparkles. The glow is gone after 0.3 seconds, while the shards last longest.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>Something was tied up and is free: bits of rope fly off.</summary>
[Template("Assets/GameAssets/Effects/Unlock")]
internal static class Unlock
{
    /// <summary>
    /// The duration of 0.8 outlasts the longest shard life of 0.75. Directions of -20 to 200 span
    /// 220 degrees around straight up, so some shards start slightly downwards; gravity brings the
    /// others down too.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "Unlock",
        duration: 0.8f,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/glow"),
            Burst = 1,
            Life = 0.3f,
            Speed = 0,
            Size = 250,
            SizeOverLife = [0.6f, 1, 1.1f],
            ColorOverLife = [Color.White.WithAlpha(0.9f), Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/shard"),
            Burst = 6,
            Life = new Between(0.6f, 0.75f),
            Radius = 30,
            Direction = new Between(-20, 200),
            Speed = new Between(260, 400),
            Gravity = 1300,
            Spin = new Between(-420, 420),
            Size = new Between(40, 54),
            SizeOverLife = [1, 1, 0.8f],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 4,
            Life = new Between(0.4f, 0.55f),
            Speed = new Between(180, 260),
            Size = new Between(36, 50),
            SizeOverLife = [0.5f, 1, 0],
        });
}
