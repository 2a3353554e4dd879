namespace Engine.Audio;

/// <summary>Adds up everything that plays. There is one while the game has a sound device; without one it is silent.</summary>
public sealed class Mixer
{
    // Up to here the sum stays as it is; above, loud moments are rounded off instead of being cut.
    private const float Knee = 0.7f;

    private readonly List<Voice> _voices = [];

    /// <summary>The mixer whose sound is heard; null while there is no device.</summary>
    public static Mixer? Current { get; set; }

    /// <summary>How many clips sound at this moment.</summary>
    public int VoiceCount
    {
        get
        {
            lock (_voices)
            {
                return _voices.Count;
            }
        }
    }

    /// <summary>Fills the buffer with what comes next, left and right in turn. Called from the device's thread.</summary>
    public void Mix(Span<float> buffer)
    {
        buffer.Clear();
        lock (_voices)
        {
            for (var i = _voices.Count - 1; i >= 0; i--)
            {
                if (!_voices[i].AddTo(buffer))
                {
                    _voices.RemoveAt(i);
                }
            }
        }

        foreach (ref var sample in buffer)
        {
            if (Math.Abs(sample) > Knee)
            {
                sample = MathF.CopySign(Knee + ((1 - Knee) * MathF.Tanh((Math.Abs(sample) - Knee) / (1 - Knee))), sample);
            }
        }
    }

    internal void Add(Voice voice)
    {
        lock (_voices)
        {
            _voices.Add(voice);
        }
    }
}
