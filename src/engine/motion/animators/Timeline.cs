using Engine.Scenes;

namespace Engine.Motion;

/// <summary>Plays one storyboard, by itself or by hand.</summary>
public sealed class Timeline : Component, IUpdate
{
    private Sequence? _clips;
    private float _time;

    /// <summary>Seconds from its start to its end.</summary>
    public float Length { get; private set; }

    /// <summary>Whether time passes by itself.</summary>
    public bool IsPlaying { get; private set; }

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

        _time += Clock.Current.Delta;
        _clips.GoTo(_time);
        IsPlaying = !_clips.IsCompleted;
    }
}
