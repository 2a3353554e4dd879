namespace Engine.Audio;

/// <summary>Music of chords that take a bar each, over which voices repeat their patterns.</summary>
internal sealed record Music
{
    /// <summary>Every bar has this many steps, two to a beat.</summary>
    public const int StepsInBar = 8;

    /// <summary>Beats in a minute.</summary>
    public float Tempo { get; init; } = 80;

    /// <summary>The chords, such as "C Am7 F G".</summary>
    public string Chords { get; init; } = "C";

    /// <summary>Who plays.</summary>
    public List<MusicVoice> Voices { get; init; } = [];

    /// <summary>Seconds until it begins again.</summary>
    public float Length => Chords.Split(' ').Length * StepsInBar * StepLength;

    private float StepLength => 30 / Tempo;

    /// <summary>Every note of every voice, with the step at which it comes.</summary>
    public IEnumerable<(MusicVoice Voice, int Step, int Note)> Notes()
    {
        var chords = Chords.Split(' ');
        foreach (var voice in Voices)
        {
            for (var step = 0; step < chords.Length * StepsInBar; step++)
            {
                if (voice.NoteAt(step, chords[step / StepsInBar]) is { } note)
                {
                    yield return (voice, step, note);
                }
            }
        }
    }

    /// <summary>Lays all notes on a track.</summary>
    public void PlayOn(Track track, Tones tones)
    {
        foreach (var (voice, step, note) in Notes())
        {
            // Nobody plays like a clock: a little late, a little softer, and the first beat of a bar firmer.
            var late = tones.Chance.NextSingle() * 0.012f;
            var firmness = (step % StepsInBar == 0 ? 1 : 0.85f) - (tones.Chance.NextSingle() * 0.15f);
            track.Add(tones.Make(voice, note), (step * StepLength) + late, firmness, voice.Pan);
        }
    }
}

/// <summary>One player: an instrument with a pattern for every bar, or a melody of its own.</summary>
internal sealed record MusicVoice : Instrument
{
    /// <summary>The octave in which chords begin.</summary>
    public int Octave { get; init; } = 4;

    /// <summary>
    /// A bar of eight steps, or several that take turns: "1" to "9" count the chord's notes upward, "." is silence.
    /// </summary>
    public string Pattern { get; init; } = "";

    /// <summary>Notes with their octaves and "." for silence, a step each, repeated to the end.</summary>
    public string Melody { get; init; } = "";

    /// <summary>The note to strike at a step of the music, if any.</summary>
    public int? NoteAt(int step, string chord)
    {
        if (Melody.Length > 0)
        {
            var notes = Melody.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var name = notes[step % notes.Length];
            return name == "." ? null : Pitch.ReadNote(name);
        }

        var bars = Pattern.Split(' ');
        var bar = bars[step / Music.StepsInBar % bars.Length];
        var sign = bar.Length == Music.StepsInBar ? bar[step % Music.StepsInBar] : '?';
        if (sign == '.')
        {
            return null;
        }

        if (sign is < '1' or > '9')
        {
            throw new FormatException($"'{bar}' is no bar of eight steps, each a digit or a point.");
        }

        var tones = Pitch.ReadChord(chord, Octave);
        var index = sign - '1';
        return tones[index % tones.Length] + (index / tones.Length * 12);
    }
}
