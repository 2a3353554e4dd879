using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Throws small pictures: some at once, a stream of them, or both. They fly on where they are when the emitter moves.
/// Lengths are measured in units of its object, angles in degrees.
/// </summary>
public sealed class ParticleEmitter : StageComponent, IUpdate
{
    private readonly List<Particle> _particles = [];
    private float _emittedFor;
    private float _due;
    private Vector2 _lastPlace;

    /// <summary>What flies.</summary>
    public Picture? Picture { get; set; }

    /// <summary>How many start at once with <see cref="Play"/>.</summary>
    public int Burst { get; set; }

    /// <summary>How many a second follow while it emits.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds for which it emits; 0 for until it is stopped.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds that each one lives.</summary>
    public Between Life { get; set; } = 1;

    /// <summary>How far from the emitter's position they start.</summary>
    public float Radius { get; set; }

    /// <summary>Where they fly to: 0 right, 90 up.</summary>
    public Between Direction { get; set; } = new(0, 360);

    /// <summary>Units a second at the start.</summary>
    public Between Speed { get; set; } = 1;

    /// <summary>How much faster they fall with each second.</summary>
    public float Gravity { get; set; }

    /// <summary>Degrees a second that they turn.</summary>
    public Between Spin { get; set; }

    /// <summary>Width of the picture.</summary>
    public Between Size { get; set; } = 0.3f;

    /// <summary>What the width is multiplied with in the course of a life, at even distances.</summary>
    public IReadOnlyList<float> SizeOverLife { get; set; } = [1, 1];

    /// <summary>The tint in the course of a life, at even distances.</summary>
    public IReadOnlyList<Color> ColorOverLife { get; set; } = [Color.White, Color.White, Color.White.WithAlpha(0)];

    /// <summary>Plays by itself whenever it becomes active.</summary>
    public bool PlaysWhenEnabled { get; set; } = true;

    /// <summary>True while new ones come.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>How many fly now.</summary>
    public int Count => _particles.Count;

    /// <inheritdoc/>
    public override Bounds WorldBounds
    {
        get
        {
            if (_particles.Count == 0)
            {
                return base.WorldBounds;
            }

            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
            {
                var reach = new Vector2(particle.Size * OverLife.At(SizeOverLife, particle.Progress) / 2);
                (min, max) = (Vector2.Min(min, particle.Position - reach), Vector2.Max(max, particle.Position + reach));
            }

            return new Bounds(min, max).Transform(Transform.Space?.ToWorld ?? Matrix3x2.Identity);
        }
    }

    /// <summary>Begins to emit, with the burst first, as do all emitters below it.</summary>
    public void Play() => ForAll(static emitter => emitter.Begin());

    /// <summary>Emits no more, nor do the emitters below it; what flies lives on to its end.</summary>
    public void Stop() => ForAll(static emitter => emitter.IsEmitting = false);

    /// <summary>Removes all that fly, here and below.</summary>
    public void Clear() => ForAll(static emitter => emitter._particles.Clear());

    /// <inheritdoc/>
    public void Update()
    {
        var seconds = Clock.Current.Delta;
        Move(seconds);
        if (!IsEmitting)
        {
            return;
        }

        _emittedFor += seconds;
        _due += Rate * seconds;
        Emit((int)_due);
        _due -= (int)_due;
        IsEmitting = Duration <= 0 || _emittedFor < Duration;
    }

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (Picture is null)
        {
            return;
        }

        var height = Picture.Size.Y / Picture.Size.X;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            var size = particle.Size * OverLife.At(SizeOverLife, particle.Progress);
            painter.Enter(
                Transform.Space,
                Matrix3x2.CreateRotation(particle.Angle) * Matrix3x2.CreateTranslation(particle.Position));
            painter.Draw(
                Picture,
                Bounds.FromCenter(Vector2.Zero, new Vector2(size, size * height)),
                OverLife.At(ColorOverLife, particle.Progress));
        }
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        base.OnEnable();
        if (PlaysWhenEnabled)
        {
            Begin();
        }
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        base.OnDisable();
        IsEmitting = false;
        _particles.Clear();
    }

    private void ForAll(Action<ParticleEmitter> action)
    {
        var emitters = new List<ParticleEmitter>();
        SceneObject.GetAllInChildren(emitters, includeInactive: true);
        emitters.ForEach(action);
    }

    private void Begin()
    {
        IsEmitting = IsActiveAndEnabled;
        _emittedFor = 0;
        _due = 0;
        _lastPlace = Transform.ToSpace.Translation;
        if (IsEmitting)
        {
            Emit(Burst);
        }
    }

    private void Emit(int count)
    {
        var toSpace = Transform.ToSpace;
        var unit = new Vector2(toSpace.M11, toSpace.M12).Length();
        var wayBack = _lastPlace - toSpace.Translation;
        _lastPlace = toSpace.Translation;
        for (var i = 0; i < count; i++)
        {
            // Spread over the way of this frame, or a fast emitter would leave a dotted line.
            var start = Radius * MathF.Sqrt(Rng.Value) * Toward(Rng.Range(0, 360f));
            _particles.Add(new Particle
            {
                Position = Vector2.Transform(start, toSpace) + (wayBack * i / count),
                Velocity = Vector2.TransformNormal(Speed.Pick() * Toward(DirectionOf(i, count)), toSpace),
                Size = Size.Pick() * unit,
                Spin = Spin.Pick() * (MathF.PI / 180),
                Life = MathF.Max(0.01f, Life.Pick()),
            });
        }
    }

    // Each gets its own slice, or the few of a burst would leave holes.
    private float DirectionOf(int index, int count) =>
        Direction.From + ((Direction.To - Direction.From) * (index + Rng.Value) / count);

    private void Move(float seconds)
    {
        if (_particles.Count == 0)
        {
            return;
        }

        var toSpace = Transform.ToSpace;
        var gravity = Gravity * new Vector2(toSpace.M21, toSpace.M22).Length();
        foreach (ref var particle in CollectionsMarshal.AsSpan(_particles))
        {
            particle.Move(seconds, gravity);
        }

        _particles.RemoveAll(static particle => particle.Age >= particle.Life);
    }

    private static Vector2 Toward(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new Vector2(cos, sin);
    }
}
