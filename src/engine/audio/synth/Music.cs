namespace Engine.Audio;

/// <summary>Music in several parts, each with its chords, one to a bar. The voices play over them.</summary>
internal sealed record Music
{
    /// <summary>Every bar has this many steps, two to a beat.</summary>
    public const int StepsInBar = 8;

    /// <summary>Beats in a minute.</summary>
    public float Tempo { get; init; } = 80;

    /// <summary>The chords of each part, such as "C Am7 F G".</summary>
    public string[] Chords { get; init; } = ["C"];

    /// <summary>Who plays.</summary>
    public List<MusicVoice> Voices { get; init; } = [];

    /// <summary>Seconds until it begins again.</summary>
    public float Length => Chords.Sum(part => part.Split(' ').Length) * StepsInBar * StepLength;

    private float StepLength => 30 / Tempo;

    /// <summary>Every note of every voice, with the step at which it comes.</summary>
    public IEnumerable<(MusicVoice Voice, int Step, int Note)> Notes()
    {
        var start = 0;
        for (var part = 0; part < Chords.Length; part++)
        {
            var chords = Chords[part].Split(' ');
            foreach (var voice in Voices)
            {
                foreach (var (step, note) in voice.Notes(TextOf(voice.Melody, part), TextOf(voice.Pattern, part), chords))
                {
                    yield return (voice, start + step, note);
                }
            }

            start += chords.Length * StepsInBar;
        }
    }

    /// <summary>Lays all notes on a track.</summary>
    public void PlayOn(Track track, Tones tones)
    {
        foreach (var steps in Notes().GroupBy(played => (played.Voice, played.Note), played => played.Step))
        {
            var (voice, note) = steps.Key;
            var tone = ReadOnlySpan<float>.Empty;
            foreach (var step in steps)
            {
                // Strings and breath sound a little different each time; all else need be made only once.
                if (tone.IsEmpty || voice.Timbre is Timbre.Pluck or Timbre.Noise)
                {
                    tone = tones.Make(voice, note);
                }

                // Nobody plays like a clock: a little late, a little softer, and the first beat of a bar firmer.
                var late = tones.Chance.NextSingle() * 0.012f;
                var firmness = (step % StepsInBar == 0 ? 1 : 0.85f) - (tones.Chance.NextSingle() * 0.15f);
                track.Add(tone, (step * StepLength) + late, firmness, voice.Pan);
            }
        }
    }

    private string TextOf(string[] texts, int part) =>
        texts.Length == Chords.Length ? texts[part]
        : texts.Length == 1 ? texts[0]
        : texts.Length == 0 ? ""
        : throw new FormatException($"The music has {Chords.Length} parts, but a voice {texts.Length}; a single one serves all.");
}
