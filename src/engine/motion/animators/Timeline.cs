using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>Plays one storyboard, by itself or by hand.</summary>
public sealed class Timeline : Component, IUpdate
{
    private readonly Dictionary<string, SkeletonPart> _parts = [];
    private Sequence? _clips;
    private float _time;

    /// <summary>Seconds from its start to its end.</summary>
    public float Length { get; private set; }

    /// <summary>Whether time passes by itself.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>How fast time passes by itself: 1 as drawn, below 0 backward.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Second that is shown, after the next frame or <see cref="Evaluate"/>.</summary>
    public float Time
    {
        get => _time;
        set => _time = Math.Max(0, value);
    }

    /// <summary>Says what moves, and whether it starts again at its end.</summary>
    public Timeline Draw(float length, Action<Storyboard> draw, bool loop = false)
    {
        _clips = new Sequence { IsDriven = true }.Wait(length).Repeat(loop ? -1 : 1);
        Length = length;
        draw(new Storyboard(_clips, length));
        return this;
    }

    /// <summary>
    /// The same for a motion that content describes. Its parts lie below the time line's object, and rest where they are
    /// when they move for the first time.
    /// </summary>
    public Timeline Draw(SkeletonAnimation clip) => Draw(clip.Length, story =>
    {
        foreach (var (path, motion) in clip.Parts)
        {
            if (!_parts.TryGetValue(path, out var part))
            {
                var place = Transform.Find(path) ?? throw new InvalidOperationException($"{SceneObject.Name} has no part '{path}'.");
                _parts.Add(path, part = new SkeletonPart(place, isOnTop: false, isTool: false));
            }

            story.Value(share => part.Show(motion, share, 1 / SpriteRenderer.UnitsInWorld, isFlipped: false, blend: 1), 0, 1);
        }
    });

    /// <summary>Lets time pass, from the second that it stands at.</summary>
    public void Play()
    {
        IsPlaying = true;
        Evaluate();
    }

    /// <summary>Holds the picture.</summary>
    public void Stop() => IsPlaying = false;

    /// <summary>Shows the picture of <see cref="Time"/> now.</summary>
    public void Evaluate()
    {
        _clips?.GoToStart();
        _clips?.Prepare();
        _clips?.GoTo(_time);
    }

    /// <inheritdoc/>
    public void Update()
    {
        if (!IsPlaying || _clips is null)
        {
            return;
        }

        Time += Clock.Current.Delta * Speed;
        _clips.GoTo(_time);
        IsPlaying = Speed < 0 ? _time > 0 : !_clips.IsCompleted;
    }
}
