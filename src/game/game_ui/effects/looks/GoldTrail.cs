/*
 * Describes a continuous trail of glow and sparkles, which emits at a steady rate where the other
 * looks use a single burst.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>What a reward leaves behind on its flight.</summary>
[Template("Assets/GameAssets/Effects/GoldTrail")]
internal static class GoldTrail
{
    /// <summary>
    /// The duration of 0 keeps it running until somebody ends it. At 190 glows a second living 0.2
    /// to 0.28 seconds, about 38 to 53 overlap at a time, so each is faint, starting at an alpha of
    /// 0.3.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "GoldTrail",
        duration: 0,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/glow"),
            Rate = 190,
            Life = new Between(0.2f, 0.28f),
            Speed = 0,
            Size = new Between(58, 70),
            SizeOverLife = [1, 0.3f],
            ColorOverLife = [Color.White.WithAlpha(0.3f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Rate = 22,
            Life = new Between(0.3f, 0.45f),
            Radius = 26,
            Speed = new Between(10, 60),
            Gravity = 160,
            Size = new Between(22, 34),
            SizeOverLife = [0.6f, 1, 0],
        });
}
