namespace Engine.Audio;

/// <summary>Lets a track sound as if in a wooden room: many soft echoes, different at each ear.</summary>
internal static class Room
{
    private const float Returned = 0.72f;
    private const float Softness = 0.45f;

    // Lengths without common factors, so that the echoes never fall together.
    private static readonly int[] s_leftEchoes = [1361, 1559, 1741, 1933];
    private static readonly int[] s_rightEchoes = [1399, 1601, 1787, 1979];
    private static readonly int[] s_scattering = [341, 113];

    /// <summary>Seconds after which nothing is left.</summary>
    public const float Tail = 0.5f;

    /// <summary>Adds echoes; 1 is as loud as the sound itself.</summary>
    public static void Apply(Track track, float level)
    {
        if (level > 0)
        {
            Apply(track.Left, s_leftEchoes, level, track.Loops);
            Apply(track.Right, s_rightEchoes, level, track.Loops);
        }
    }

    // A loop is heard twice, and only the second time counts, so that its beginning has the echoes of its end.
    private static void Apply(float[] sound, int[] echoes, float level, bool loops)
    {
        float[] heard = loops ? [.. sound, .. sound] : sound;
        var wet = new float[heard.Length];
        foreach (var length in echoes)
        {
            AddEchoes(heard, wet, length);
        }

        foreach (var length in s_scattering)
        {
            Scatter(wet, length);
        }

        var start = heard.Length - sound.Length;
        for (var i = 0; i < sound.Length; i++)
        {
            sound[i] += wet[start + i] * level / echoes.Length;
        }
    }

    private static void AddEchoes(float[] sound, float[] wet, int length)
    {
        var line = new float[length];
        var soft = 0f;
        for (var i = 0; i < sound.Length; i++)
        {
            var echo = line[i % length];
            soft += (echo - soft) * (1 - Softness);
            line[i % length] = sound[i] + (soft * Returned);
            wet[i] += echo;
        }
    }

    // Spreads every echo into many, without colouring it.
    private static void Scatter(float[] wet, int length)
    {
        const float share = 0.6f;
        var line = new float[length];
        for (var i = 0; i < wet.Length; i++)
        {
            var before = line[i % length];
            var kept = wet[i] + (before * share);
            line[i % length] = kept;
            wet[i] = before - (kept * share);
        }
    }
}
