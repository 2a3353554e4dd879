/*
 * Builds the particle effects that answer a tap on the ground. Each template's Build passes its
 * emitters to TapEffect.Create, which hangs them under one root object and settles where they are
 * drawn. Sand and grass also share the ring from Dent. EffectEmitter destroys what it has built
 * after its Duration, 1 second by default, so particles that live longer would be cut off.
 */
using Engine.Assets;
using Engine.Drawing;

namespace Game.Expedition.Effects;

/// <summary>Water gives way in rings, and a few drops hop.</summary>
[Template(Address)]
internal static class WaterSplash
{
    /// <summary>
    /// A constant, since the attribute on the class accepts nothing else.
    /// </summary>
    public const string Address = "Assets/GameAssets/Expeditions/Effects/WaterSplash";

    /// <summary>
    /// The rings stay in place and widen, one at once and more at 7 a second for 0.3 seconds. One
    /// born last, with a life of 0.7, ends at 1 second, just within EffectEmitter's default. The
    /// drops leave at angles around 90, and gravity pulls them back.
    /// </summary>
    private static SceneObject Build() => TapEffect.Create(
        "WaterSplash",
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/ripple"),
            Rate = 7,
            Duration = 0.3f,
            Burst = 1,
            Speed = 0,
            Life = 0.7f,
            Size = 2.4f,
            SizeOverLife = [0.15f, 0.6f, 0.85f, 1],
            ColorOverLife = [Color.White.WithAlpha(0.9f), Color.White.WithAlpha(0.55f), Color.White.WithAlpha(0)],
        },
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/drop"),
            Burst = 7,
            Life = new Between(0.4f, 0.55f),
            Radius = 0.16f,
            Direction = new Between(40, 140),
            Speed = new Between(2.8f, 4.6f),
            Gravity = 15,
            Size = new Between(0.22f, 0.36f),
            SizeOverLife = [0.8f, 1, 0.6f],
        });
}

/// <summary>Sand flies up where a finger pokes it.</summary>
[Template(Address)]
internal static class SandPuff
{
    public const string Address = "Assets/GameAssets/Expeditions/Effects/SandPuff";

    private static readonly Color s_sand = Color.Parse("F4DDA8");

    /// <summary>
    /// The puffs grow to 1.2 times their size while fading to nothing, so they do not vanish
    /// abruptly when their life of at most 0.6 seconds ends.
    /// </summary>
    private static SceneObject Build() => TapEffect.Create(
        "SandPuff",
        TapEffect.Dent(Color.Parse("A9763F")),
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/puff"),
            Burst = 6,
            Life = new Between(0.35f, 0.6f),
            Radius = 0.2f,
            Direction = new Between(0, 180),
            Speed = new Between(0.8f, 1.9f),
            Size = new Between(0.46f, 0.7f),
            SizeOverLife = [0.4f, 1, 1.2f],
            ColorOverLife = [s_sand.WithAlpha(0.95f), s_sand.WithAlpha(0.7f), s_sand.WithAlpha(0)],
        });
}

/// <summary>Blades of grass hop.</summary>
[Template(Address)]
internal static class GrassRustle
{
    public const string Address = "Assets/GameAssets/Expeditions/Effects/GrassRustle";

    /// <summary>
    /// The blades keep their size and colour and get their liveliness from the spin, whose range
    /// around 0 turns some one way and some the other.
    /// </summary>
    private static SceneObject Build() => TapEffect.Create(
        "GrassRustle",
        TapEffect.Dent(Color.Parse("4C7A2B")),
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/leaf"),
            Burst = 7,
            Life = new Between(0.5f, 0.7f),
            Radius = 0.22f,
            Direction = new Between(30, 150),
            Speed = new Between(2.2f, 3.6f),
            Gravity = 9,
            Spin = new Between(-320, 320),
            Size = new Between(0.28f, 0.42f),
        });
}

/// <summary>A wisp of the clouds around an island.</summary>
[Template(Address)]
internal static class CloudWisp
{
    public const string Address = "Assets/GameAssets/Expeditions/Effects/CloudWisp";

    /// <summary>
    /// Names its own layer, which Create respects; left at the default, the wisp would be put on
    /// the ground.
    /// </summary>
    private static SceneObject Build() => TapEffect.Create(
        "CloudWisp",
        new ParticleEmitter
        {
            Picture = PictureStore.Get("effects/puff"),
            SortingLayer = SortingLayer.Middleground,
            Burst = 5,
            Life = new Between(0.5f, 0.8f),
            Radius = 0.2f,
            Speed = new Between(0.4f, 0.9f),
            Size = new Between(0.5f, 0.8f),
            SizeOverLife = [0.4f, 1, 1.1f],
            ColorOverLife = [Color.White.WithAlpha(0.8f), Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0)],
        });
}

/// <summary>What the ground's answers have in common. They lie on the ground, before whom everything else stands.</summary>
internal static class TapEffect
{
    /// <summary>
    /// Changes the emitters it is given and attaches them to the new object, so each call needs
    /// fresh ones.
    /// </summary>
    public static SceneObject Create(string name, params ParticleEmitter[] emitters)
    {
        var effect = new SceneObject(name);
        foreach (var emitter in emitters)
        {
            var part = new SceneObject("Particles");
            // The part takes its place relative to the root and so follows when EffectEmitter
            // moves that to the tapped point.
            part.Transform.SetParent(effect.Transform, keepWorldPlace: false);
            // Default is read as no choice made, so an emitter cannot ask for that layer: it ends
            // up on Ground.
            emitter.SortingLayer = emitter.SortingLayer == SortingLayer.Default ? SortingLayer.Ground : emitter.SortingLayer;
            // The highest order there is, to come last within the layer. It overwrites whatever
            // order the emitter had.
            emitter.SortingOrder = int.MaxValue;
            part.Add(emitter);
        }

        return effect;
    }

    /// <summary>A ring that shows where the finger was.</summary>
    public static ParticleEmitter Dent(Color color) => new()
    {
        Picture = PictureStore.Get("effects/ripple"),
        Burst = 1,
        Speed = 0,
        Life = 0.4f,
        Size = 1.4f,
        SizeOverLife = [0.25f, 0.8f, 1],
        ColorOverLife = [color.WithAlpha(0.55f), color.WithAlpha(0.35f), color.WithAlpha(0)],
    };
}
