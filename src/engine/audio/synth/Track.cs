namespace Engine.Audio;

/// <summary>A stretch of time on which notes are laid. In one that loops, what sounds beyond the end goes on at the start.</summary>
internal sealed class Track(int frames, bool loops)
{
    /// <summary>The left and the right sample of each moment in turn.</summary>
    public float[] Samples { get; } = new float[frames * 2];

    public bool Loops { get; } = loops;

    /// <summary>Lays a note down at a time in seconds.</summary>
    public void Add(ReadOnlySpan<float> note, double time, float level, float pan)
    {
        var (left, right) = (level * MathF.Sqrt((1 - pan) / 2), level * MathF.Sqrt((1 + pan) / 2));
        var start = (int)(time * SoundClip.Rate);
        for (var i = 0; i < note.Length; i++)
        {
            var place = start + i;
            if (place >= frames)
            {
                if (!Loops)
                {
                    return;
                }

                place %= frames;
            }

            Samples[place * 2] += note[i] * left;
            Samples[(place * 2) + 1] += note[i] * right;
        }
    }
}
