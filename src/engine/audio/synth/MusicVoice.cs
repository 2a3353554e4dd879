namespace Engine.Audio;

/// <summary>
/// One player: an instrument with a pattern or a melody for each part of the music. A single text serves all parts, and
/// an empty one lets the player rest.
/// </summary>
internal sealed record MusicVoice : Instrument
{
    /// <summary>The octave in which chords begin.</summary>
    public int Octave { get; init; } = 4;

    /// <summary>
    /// Turns chords over until they lie in one octave, as a choir sings them: from one to the next, nobody has far to go.
    /// </summary>
    public bool Close { get; init; }

    /// <summary>
    /// A bar of eight steps, or several that take turns: "1" to "9" count the chord's notes upward, "." is silence.
    /// </summary>
    public string[] Pattern { get; init; } = [];

    /// <summary>
    /// Notes with their octaves and "." for silence, a step each, repeated to the end of the part; "|" between bars only
    /// helps to read.
    /// </summary>
    public string[] Melody { get; init; } = [];

    /// <summary>What is struck in a part with these texts and chords, and at which of its steps.</summary>
    public IEnumerable<(int Step, int Note)> Notes(string melody, string pattern, string[] chords)
    {
        var notes = melody.Split([' ', '|'], StringSplitOptions.RemoveEmptyEntries);
        var bars = pattern.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var step = 0; step < chords.Length * Music.StepsInBar; step++)
        {
            var bar = step / Music.StepsInBar;
            var note = notes.Length > 0 ? ReadNote(notes[step % notes.Length])
                : bars.Length > 0 ? ReadSign(bars[bar % bars.Length], step % Music.StepsInBar, chords[bar])
                : null;
            if (note is { } struck)
            {
                yield return (step, struck);
            }
        }
    }

    private static int? ReadNote(string name) => name == "." ? null : Pitch.ReadNote(name);

    private int? ReadSign(string bar, int step, string chord)
    {
        var sign = bar.Length == Music.StepsInBar ? bar[step] : '?';
        if (sign == '.')
        {
            return null;
        }

        if (sign is < '1' or > '9')
        {
            throw new FormatException($"'{bar}' is no bar of eight steps, each a digit or a point.");
        }

        var tones = Pitch.ReadChord(chord, Octave);
        var (octaves, index) = Math.DivRem(sign - '1', tones.Length);
        var tone = Close ? ((Octave + 1) * 12) + (tones[index] % 12) : tones[index];
        return tone + (octaves * 12);
    }
}
