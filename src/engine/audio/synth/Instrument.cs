namespace Engine.Audio;

/// <summary>What makes the tone.</summary>
internal enum Timbre
{
    /// <summary>A plain, round tone, like a bottle that is blown.</summary>
    Round,

    /// <summary>A struck wooden bar.</summary>
    Wood,

    /// <summary>A small bell.</summary>
    Bell,

    /// <summary>A plucked string.</summary>
    Pluck,

    /// <summary>Breath, water, leaves: no tone at all.</summary>
    Noise,
}

/// <summary>How notes sound. Times are seconds, levels run from 0 to 1.</summary>
internal record Instrument
{
    /// <summary>What makes the tone.</summary>
    public Timbre Timbre { get; init; }

    /// <summary>How loud it is beside the others.</summary>
    public float Level { get; init; } = 1;

    /// <summary>Time until a note is at its loudest.</summary>
    public float Attack { get; init; } = 0.002f;

    /// <summary>Time that a note stays loud.</summary>
    public float Hold { get; init; }

    /// <summary>Time until a note has died away.</summary>
    public float Decay { get; init; } = 0.3f;

    /// <summary>Half tones by which a note rises or falls on its way.</summary>
    public float Slide { get; init; }

    /// <summary>Takes away what vibrates faster than this; 0 takes nothing.</summary>
    public float LowPass { get; init; }

    /// <summary>Takes away what vibrates slower than this; 0 takes nothing.</summary>
    public float HighPass { get; init; }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>How long a note is heard.</summary>
    public float Length => Attack + Hold + Decay;

    /// <summary>Loudness at a moment of the note.</summary>
    public float LoudnessAt(float time)
    {
        if (time < Attack)
        {
            return time / Attack;
        }

        var dying = Math.Max(0, (time - Attack - Hold) / Decay);
        return dying >= 1 ? 0 : MathF.Exp(-4 * dying) * (1 - dying);
    }
}
