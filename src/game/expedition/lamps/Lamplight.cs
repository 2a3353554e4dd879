using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Game.Expedition.Entities.Views;
using Game.Expedition.Sorting;

namespace Game.Expedition.Lamps;

/// <summary>What is seen of the night and of the lamp's light in it, from back to front.</summary>
internal sealed class Lamplight : Component
{
    /// <summary>Seconds until the lamp is lit.</summary>
    public const float Lit = 1.05f;

    /// <summary>Seconds in which it becomes day again.</summary>
    public const float Dawn = 1.2f;

    private const float Shining = 2.75f;
    private const float Darkness = 0.8f;

    // Where the flame is, as a share of the lamp's height.
    private const float Flame = 0.76f;

    // So little that nobody sees it, but the pictures are made ready while it grows dark.
    private const float Unseen = 0.01f;

    private static readonly Color s_night = Color.Parse("120E38");

    private readonly Night _night;
    private readonly SpriteRenderer _pool;
    private readonly SpriteRenderer _farRays;
    private readonly SpriteRenderer _rays;
    private readonly InFront _lamp;
    private readonly SpriteRenderer _halo;
    private readonly ParticleEmitter _sparks;

    private Lamplight(SceneObject place, EntityLook lamp)
    {
        var flame = new Vector2(0, lamp.Height * Flame);
        _night = Add(place, "Night", Vector2.Zero, new Night());
        _pool = AddLight(place, "Pool", "effects/glow", Vector2.Zero, new Vector2(11, 5.5f));
        _farRays = AddLight(place, "FarRays", "ui/rays", flame, new Vector2(19));
        _rays = AddLight(place, "Rays", "ui/rays", flame, new Vector2(15));
        _lamp = Add(place, "Lamp", Vector2.Zero, new InFront { Thing = lamp.SceneObject.Get<SortingTarget>()! });
        _halo = AddLight(place, "Halo", "effects/glow", flame, new Vector2(5));
        _sparks = Add(place, "Sparks", flame, Sparks());
    }

    /// <summary>Stands around a lamp, and can't be seen yet.</summary>
    public static Lamplight Create(EntityLook lamp)
    {
        var place = new SceneObject("Lamplight");
        place.Transform.SetParent(lamp.Transform.Parent, keepWorldPlace: false);
        place.Transform.Position = lamp.Body.Position;
        return place.Add(new Lamplight(place, lamp));
    }

    /// <summary>Night falls, and the lamp shines in it.</summary>
    public Flow Shine(CancellationToken token)
    {
        _rays.Transform.RotateTo(50, Lit + Shining + Dawn).With(Ease.Linear);
        return new Sequence()
            .Append(Tween.Value(0, Darkness, Lit - 0.1f, alpha => _night.Color = s_night.WithAlpha(alpha)).With(Ease.InOutSine))
            .CallAt(Lit, _sparks.Play)
            .Insert(Lit, Tween.Value(0f, 1, 0.25f, alpha => _lamp.Alpha = alpha))
            .Insert(Lit, Tween.Value(0f, 10, 1.1f, reach => _night.Reach = reach).With(Ease.OutCubic))
            .Insert(Lit, _halo.FadeTo(1, 0.2f))
            .Insert(Lit + 0.2f, _halo.FadeTo(0.45f, 0.9f))
            .Insert(Lit, _rays.FadeTo(0.9f, 0.5f))
            .Insert(Lit, _pool.FadeTo(0.5f, 0.9f))
            .Insert(Lit + 0.1f, _farRays.FadeTo(0.55f, 0.9f))
            .Wait(Shining - 1.1f)
            .WithTarget(SceneObject)
            .ToFlow(token);
    }

    /// <summary>The light spreads until it is day, and nothing is left of it.</summary>
    public async Flow Fade(CancellationToken token)
    {
        await new Sequence()
            .Append(Tween.Value(Darkness, 0f, Dawn, alpha => _night.Color = s_night.WithAlpha(alpha)).With(Ease.InOutSine))
            .Join(Tween.Value(10f, 30, Dawn, reach => _night.Reach = reach).With(Ease.InQuad))
            .Join(Tween.Value(1f, 0, Dawn, alpha => _lamp.Alpha = alpha))
            .Join(_rays.FadeTo(0, Dawn * 0.8f))
            .Join(_farRays.FadeTo(0, Dawn * 0.8f))
            .Join(_pool.FadeTo(0, Dawn))
            .Join(_halo.FadeTo(0, Dawn))
            .WithTarget(SceneObject)
            .ToFlow(token);
        SceneObject.Destroy();
    }

    private static ParticleEmitter Sparks() => new()
    {
        Picture = PictureStore.Get("effects/sparkle"),
        PlaysWhenEnabled = false,
        Burst = 28,
        Rate = 14,
        Duration = Shining - 0.6f,
        Life = new Between(0.9f, 1.7f),
        Radius = 0.5f,
        Direction = new Between(15, 165),
        Speed = new Between(2.5f, 7.5f),
        Gravity = 6,
        Spin = new Between(-120, 120),
        Size = new Between(0.25f, 0.7f),
        SizeOverLife = [0.4f, 1, 0.9f, 0.2f],
    };

    private static SpriteRenderer AddLight(SceneObject place, string name, string picture, Vector2 at, Vector2 size)
    {
        var shown = PictureStore.Get(picture);
        var sprite = Add(place, name, at, new SpriteRenderer { Picture = shown, Color = Color.White.WithAlpha(Unseen) });
        sprite.Transform.LocalScale = new Vector3(size * SpriteRenderer.UnitsInWorld / shown.Size, 1);
        return sprite;
    }

    // All in front of the clouds, each in front of the one before.
    private static T Add<T>(SceneObject place, string name, Vector2 at, T part)
        where T : StageComponent
    {
        var child = new SceneObject(name);
        child.Transform.SetParent(place.Transform, keepWorldPlace: false);
        child.Transform.LocalPosition = new Vector3(at, 0);
        (part.SortingLayer, part.SortingOrder) = (SortingLayer.Middleground, 1);
        return child.Add(part);
    }
}
