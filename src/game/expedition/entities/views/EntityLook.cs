using System.Numerics;
using Engine.Drawing;
using Engine.Motion;
using Game.Location.Actions;

namespace Game.Expedition.Entities.Views;

/// <summary>
/// What is seen of a map object, for the actions that change it and for whoever touches it. The object's own place stays as
/// it is.
/// </summary>
public sealed class EntityLook : Shape, IActionTarget
{
    private const float TimeToAppear = 0.35f;

    // How many clouds hide it.
    private int _covers;
    private Tween? _growth;
    private Tween? _swing;

    /// <summary>All that is seen. It stands at the middle of the foot, so it grows and shrinks from the ground.</summary>
    public required Transform Body { get; init; }

    /// <summary>Width of the ground that it covers.</summary>
    public required float Width { get; init; }

    public required float Height { get; init; }

    /// <summary>Whether it is there, but can't be seen.</summary>
    public bool IsHidden => _covers > 0;

    /// <summary>What flies when it is hit hard.</summary>
    public Picture? Bits { get; init; }

    /// <summary>What it looks like now, without smoke and the like.</summary>
    public Picture? Picture => Body.SceneObject.Get<SpriteRenderer>()?.Picture;

    /// <summary>Every picture of it.</summary>
    public List<SpriteRenderer> Sprites
    {
        get
        {
            var sprites = new List<SpriteRenderer>();
            Body.SceneObject.GetAllInChildren(sprites, includeInactive: true);
            return sprites;
        }
    }

    // Flat things are a single picture.
    private IHasAlpha? Group => SceneObject.Get<SortingGroup>();

    public IReadOnlyList<T> Find<T>()
        where T : class
    {
        if ((Body as T ?? Body.SceneObject as T ?? Body.SceneObject.Get<T>()) is { } whole)
        {
            return [whole];
        }

        var parts = new List<T>();
        SceneObject.GetAllInChildren(parts, includeInactive: true);
        return parts;
    }

    /// <summary>Is there, but can't be seen until it has appeared as often.</summary>
    public void Hide()
    {
        _covers++;
        FadeTo(0, seconds: 0)?.Kill(complete: true);
        SetParticles(areOn: false);
    }

    /// <summary>Comes into sight little by little.</summary>
    public void Appear()
    {
        if (--_covers > 0)
        {
            return;
        }

        FadeTo(1, TimeToAppear);
        SetParticles(areOn: true);
    }

    /// <summary>Fades all of it as one, if anything is seen of it at all.</summary>
    public Tween? FadeTo(float alpha, float seconds) => Group?.FadeTo(alpha, seconds) ?? Sprites.FirstOrDefault()?.FadeTo(alpha, seconds);

    /// <summary>Changes the body's size; whatever did so before ends where it is.</summary>
    public Flow Resize(Tween motion, CancellationToken token) => Replace(ref _growth, motion, token);

    /// <summary>The same for how it leans. It may be squeezed meanwhile.</summary>
    public Flow Lean(Tween motion, CancellationToken token) => Replace(ref _swing, motion, token);

    /// <summary>Whether a point lies on what is painted now, and not only near that.</summary>
    protected override bool Covers(Vector2 point)
    {
        var world = Vector2.Transform(point, Transform.ToWorld);
        return Sprites.Exists(sprite => sprite.IsActiveAndEnabled && sprite.Covers(world));
    }

    private Flow Replace(ref Tween? running, Tween motion, CancellationToken token)
    {
        running?.Kill();
        running = motion.WithTarget(Body.SceneObject);
        return motion.ToFlow(token);
    }

    private void SetParticles(bool areOn)
    {
        var emitters = new List<ParticleEmitter>();
        Body.SceneObject.GetAllInChildren(emitters, includeInactive: true);
        emitters.ForEach(emitter => emitter.IsEnabled = areOn);
    }
}
