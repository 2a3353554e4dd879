/*
 * Describes the look of a coin burst: six coins under gravity and four short sparkles, put
 * together by EffectBuilder.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Effects.Looks;

/// <summary>Money: coins hop up and fall down.</summary>
[Template("Assets/GameAssets/Effects/CoinSpray")]
internal static class CoinSpray
{
    /// <summary>
    /// The duration of 0.9 outlasts the longest coin life of 0.85. A coin going straight up at 700
    /// against a gravity of 1900 turns after about 0.37 seconds, some 129 units up.
    /// </summary>
    private static SceneObject Build() => EffectBuilder.Create(
        "CoinSpray",
        duration: 0.9f,
        new ParticleEmitter
        {
            Picture = PictureStore.Get("items/coin"),
            Burst = 6,
            Life = new Between(0.65f, 0.85f),
            Radius = 16,
            Direction = new Between(50, 130),
            Speed = new Between(520, 700),
            Gravity = 1900,
            Spin = new Between(-260, 260),
            Size = new Between(50, 62),
            SizeOverLife = [0.7f, 1, 1, 1],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/sparkle"),
            Burst = 4,
            Life = new Between(0.4f, 0.6f),
            Speed = new Between(160, 260),
            Size = new Between(34, 46),
            SizeOverLife = [0.5f, 1, 0],
        });
}
