using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// Moves the objects below its own as <see cref="SkeletonData"/> says: a figure of parts, or a flip-book. Their places
/// when the first animation is set are the places of rest.
/// </summary>
public sealed class Skeleton : Component, IUpdate, IHasColor
{
    private readonly Dictionary<string, SkeletonPart> _parts = [];
    private readonly HashSet<string> _frames = [];
    private SkeletonAnimation? _animation;
    private bool _isLooping;
    private float _time;
    private double _blendEnd;

    /// <summary>Raised with the animation's name when one is set.</summary>
    public event Action<string>? Started;

    /// <summary>Raised with the animation's name at its end; of a looping one, after each round.</summary>
    public event Action<string>? Completed;

    /// <summary>The animations; set once, before the first is played.</summary>
    public SkeletonData Data { get; set; } = new();

    /// <summary>Name of the animation that plays; empty when there is none.</summary>
    public string AnimationName { get; private set; } = "";

    /// <summary>Seconds since the animation was set.</summary>
    public float TrackTime
    {
        get => _time;
        set => _time = Math.Max(0, value);
    }

    /// <summary>How fast it plays: 1 as drawn, 0 not at all.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Shows the figure mirrored, so that it looks to the other side.</summary>
    public bool FlipX { get; set; }

    /// <summary>Tints all parts.</summary>
    public Color Color
    {
        get;
        set
        {
            field = value;
            var parts = new List<IHasColor>();
            SceneObject.GetAllInChildren(parts, includeInactive: true);
            foreach (var part in parts)
            {
                if (!ReferenceEquals(part, this))
                {
                    part.Color = value;
                }
            }
        }
    } = Color.White;

    /// <summary>What the figure covers at most, in the world.</summary>
    public Bounds Bounds =>
        new Bounds(Data.Area.Min / Data.PictureUnits, Data.Area.Max / Data.PictureUnits).Transform(Transform.ToWorld);

    /// <summary>Plays an animation from its start and returns the seconds of one round. A missing one is an error.</summary>
    public float SetAnimation(string name, bool loop)
    {
        if (!Data.Animations.TryGetValue(name, out var animation))
        {
            throw new ArgumentException($"{SceneObject.Name} has no animation '{name}'.", nameof(name));
        }

        // The first animation has none before it from which it could come.
        _blendEnd = _animation is null ? 0 : Clock.Current.Time + Data.Blend;
        foreach (var part in _parts.Values)
        {
            part.Keep();
        }

        (_animation, _isLooping, _time, AnimationName) = (animation, loop, 0, name);
        Evaluate();
        Started?.Invoke(name);
        return animation.Length;
    }

    /// <summary>Shows the present moment now, without letting time pass.</summary>
    public void Evaluate()
    {
        if (_animation is null)
        {
            return;
        }

        FindParts();
        var round = _animation.Length > 0 ? _time / _animation.Length : 0;
        var share = _isLooping ? round - MathF.Floor(round) : Math.Min(round, 1);
        var left = _blendEnd - Clock.Current.Time;
        var blend = left > 0 ? 1 - (float)(left / Data.Blend) : 1;
        foreach (var (path, part) in _parts)
        {
            part.Show(_animation.Parts.GetValueOrDefault(path), share, 1 / Data.PictureUnits, FlipX, blend);
        }

        var frames = _animation.Frames;
        var shown = frames.Count > 0 ? frames[Math.Min((int)(share * frames.Count), frames.Count - 1)] : null;
        foreach (var frame in _frames)
        {
            _parts[frame].SceneObject.SetActive(frame == shown);
        }
    }

    /// <inheritdoc/>
    public void Update()
    {
        if (_animation is null)
        {
            return;
        }

        var name = AnimationName;
        var before = RoundsAt(_time);
        _time += Clock.Current.Delta * TimeScale;
        Evaluate();
        if (RoundsAt(_time) > before)
        {
            Completed?.Invoke(name);
        }
    }

    /// <inheritdoc/>
    protected override void OnEnable() => Evaluate();

    private int RoundsAt(float time)
    {
        var rounds = _animation is { Length: > 0 } ? (int)(time / _animation.Length) : Math.Sign(time);
        return _isLooping ? rounds : Math.Min(rounds, 1);
    }

    private void FindParts()
    {
        if (_parts.Count > 0)
        {
            return;
        }

        foreach (var child in Transform.Children)
        {
            _parts.TryAdd(child.SceneObject.Name, new SkeletonPart(child, isOnTop: true, isTool: false));
        }

        foreach (var animation in Data.Animations.Values)
        {
            foreach (var path in animation.Parts.Keys.Concat(animation.Frames))
            {
                if (!_parts.ContainsKey(path))
                {
                    var part = Transform.Find(path)
                        ?? throw new InvalidOperationException($"{SceneObject.Name} has no part '{path}'.");
                    _parts.Add(path, new SkeletonPart(part, isOnTop: false, Data.Tools.ContainsKey(part.SceneObject.Name)));
                }
            }

            _frames.UnionWith(animation.Frames);
        }
    }
}
