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
            Apply(track, s_leftEchoes, level, ear: 0);
            Apply(track, s_rightEchoes, level, ear: 1);
        }
    }

    // A loop is heard twice, and only the second time counts, so that its beginning has the echoes of its end.
    private static void Apply(Track track, int[] echoes, float level, int ear)
    {
        var lines = Array.ConvertAll(echoes, length => new Echo(length));
        var scatterers = Array.ConvertAll(s_scattering, length => new Scatterer(length));
        if (track.Loops)
        {
            Hear(isCounted: false);
        }

        Hear(isCounted: true);

        void Hear(bool isCounted)
        {
            var samples = track.Samples;
            for (var i = ear; i < samples.Length; i += 2)
            {
                var wet = 0f;
                for (var e = 0; e < lines.Length; e++)
                {
                    wet += lines[e].Next(samples[i]);
                }

                for (var s = 0; s < scatterers.Length; s++)
                {
                    wet = scatterers[s].Next(wet);
                }

                if (isCounted)
                {
                    samples[i] += wet * level / echoes.Length;
                }
            }
        }
    }

    /// <summary>Gives back what it heard a while ago, and hears that again, softer.</summary>
    private struct Echo(int length)
    {
        private readonly float[] _line = new float[length];
        private int _place;
        private float _soft;

        public float Next(float sound)
        {
            var echo = _line[_place];
            _soft += (echo - _soft) * (1 - Softness);
            _line[_place] = sound + (_soft * Returned);
            _place = _place + 1 == _line.Length ? 0 : _place + 1;
            return echo;
        }
    }

    /// <summary>Spreads every echo into many, without colouring it.</summary>
    private struct Scatterer(int length)
    {
        private const float Share = 0.6f;

        private readonly float[] _line = new float[length];
        private int _place;

        public float Next(float wet)
        {
            var before = _line[_place];
            var kept = wet + (before * Share);
            _line[_place] = kept;
            _place = _place + 1 == _line.Length ? 0 : _place + 1;
            return before - (kept * Share);
        }
    }
}
