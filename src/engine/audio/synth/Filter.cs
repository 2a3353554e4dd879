/*
 * Filters a sound in place with a running average: the low-pass keeps the average, the high-pass
 * keeps what remains after subtracting it, and each runs twice for a steeper cut.
 */
namespace Engine.Audio;

/// <summary>Softens or thins a sound.</summary>
internal static class Filter
{
    /// <summary>Keeps what vibrates between two speeds; 0 leaves that side open. Both move by the slide's half tones.</summary>
    public static void Apply(Span<float> sound, float lowPass, float highPass, float slide = 0)
    {
        if (lowPass > 0)
        {
            Smooth(sound, lowPass, slide, keepsRest: false);
            Smooth(sound, lowPass, slide, keepsRest: false);
        }

        if (highPass > 0)
        {
            Smooth(sound, highPass, slide, keepsRest: true);
            Smooth(sound, highPass, slide, keepsRest: true);
        }
    }

    private static void Smooth(Span<float> sound, float frequency, float slide, bool keepsRest)
    {
        const int stretch = 64;
        var smooth = 0f;
        var share = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            if (i % stretch == 0)
            {
                // Twelve half tones double the frequency, so a slide of 12 has raised it 1.41
                // times halfway through. Renewing share only every 64 samples spares a power and
                // an exponential for each one between.
                var moved = frequency * MathF.Pow(2, slide * i / sound.Length / 12);
                share = 1 - MathF.Exp(-MathF.Tau * Math.Min(moved / SoundClip.Rate, 0.45f));
            }

            smooth += (sound[i] - smooth) * share;
            sound[i] = keepsRest ? sound[i] - smooth : smooth;
        }
    }
}
