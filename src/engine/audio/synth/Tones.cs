/*
 * Computes the samples of one note from an instrument and a pitch. Make picks a way by timbre:
 * plain noise, a plucked string that feeds on its own past, or a sum of sine waves; then it
 * filters the note and shapes its loudness. Notes share one buffer that only grows, so a returned
 * span must be used up before the next call. Noise and plucks draw from Chance, so the order of
 * calls changes their samples.
 */
namespace Engine.Audio;

/// <summary>Makes single notes, all in the same memory: music has hundreds of them.</summary>
internal sealed class Tones(Random chance)
{
    // What is slower isn't heard, and only pushes the loudspeaker out of its middle.
    private const float LowestHeard = 30;

    /// <summary>
    /// Fading is measured against the note's whole length: 2 leaves e^-6 at its end, about a
    /// quarter of a percent, however long it lasts.
    /// </summary>
    private readonly record struct Partial(float Ratio, float Level, float Fading);

    private static readonly Partial[] s_round = [new(1, 1, 0), new(2, 0.12f, 2), new(3, 0.04f, 4)];
    private static readonly Partial[] s_wood = [new(1, 1, 0), new(3.93f, 0.3f, 9), new(9.2f, 0.12f, 25)];
    private static readonly Partial[] s_bell = [new(1, 1, 0), new(2.76f, 0.45f, 2), new(5.4f, 0.22f, 5), new(8.93f, 0.1f, 9)];

    private float[] _memory = [];

    /// <summary>Whatever isn't quite the same each time.</summary>
    public Random Chance { get; } = chance;

    /// <summary>The samples of one note, good until the next is made.</summary>
    public ReadOnlySpan<float> Make(Instrument instrument, float halfTone)
    {
        var length = (int)(instrument.Length * SoundClip.Rate);
        if (_memory.Length < length)
        {
            _memory = new float[length];
        }

        var note = _memory.AsSpan(0, length);
        // Ring adds to what it finds, so the last note's samples must go first.
        note.Clear();
        switch (instrument.Timbre)
        {
            case Timbre.Noise:
                Hiss(note, Chance);
                break;
            case Timbre.Pluck:
                Pluck(note, Pitch.Frequency(halfTone), Chance);
                break;
            default:
                var partials = instrument.Timbre switch { Timbre.Wood => s_wood, Timbre.Bell => s_bell, _ => s_round };
                Ring(note, partials, halfTone, instrument);
                break;
        }

        Filter.Apply(note, instrument.LowPass, Math.Max(LowestHeard, instrument.HighPass), instrument.Slide);
        for (var i = 0; i < note.Length; i++)
        {
            note[i] *= instrument.Level * instrument.LoudnessAt(i / (float)SoundClip.Rate);
        }

        return note;
    }

    private static void Hiss(Span<float> note, Random chance)
    {
        for (var i = 0; i < note.Length; i++)
        {
            note[i] = (chance.NextSingle() * 2) - 1;
        }
    }

    private static void Ring(Span<float> note, Partial[] partials, float halfTone, Instrument instrument)
    {
        var phase = 0f;
        for (var i = 0; i < note.Length; i++)
        {
            var progress = i / (float)note.Length;
            phase += Pitch.Frequency(halfTone + (instrument.Slide * progress)) / SoundClip.Rate;
            // Phase counts turns and is kept small so that a float stays exact. The ratios have
            // two decimals at most, so 1000 turns are whole turns for each partial (3.93 makes
            // 3930) and the wave doesn't jump.
            phase -= MathF.Floor(phase / 1000) * 1000;
            foreach (var partial in partials)
            {
                note[i] += partial.Level * MathF.Exp(-partial.Fading * progress * 3) * MathF.Sin(MathF.Tau * phase * partial.Ratio);
            }
        }
    }

    // A burst of noise runs round a loop as long as one vibration and loses a little of its edge each time.
    private static void Pluck(Span<float> note, float frequency, Random chance)
    {
        const float loss = 0.996f;
        // Averaging two neighbours below delays the loop by half a sample, which is taken off
        // here: a vibration of 100.75 samples reads 100.25 back, a quarter of the way from 100 to
        // 101.
        var period = (SoundClip.Rate / frequency) - 0.5f;
        var length = (int)period;
        var part = period - length;
        var edge = 0f;
        for (var i = 0; i < note.Length; i++)
        {
            // Noise fills length + 2 samples, as the loop reads that far back.
            if (i <= length + 1)
            {
                edge += (((chance.NextSingle() * 2) - 1) - edge) * 0.35f;
                note[i] = edge * 1.6f;
                continue;
            }

            var now = float.Lerp(note[i - length], note[i - length - 1], part);
            var before = float.Lerp(note[i - length - 1], note[Math.Max(0, i - length - 2)], part);
            note[i] = loss * (now + before) / 2;
        }
    }
}
