/*
 * Checks the built-in sounds and the recipes that Synth turns into clips. SamplesOf has a clip
 * prepared and returns its samples as numbers around -1 to 1, left and right in turn; the other
 * audio tests use it too. From these the tests judge length, loudness, clean ends and pitch.
 */
using Engine.Audio;

public sealed class SynthTests
{
    public static TheoryData<string> Sounds => new(SoundStore.Names.Order());

    [Theory]
    [MemberData(nameof(Sounds))]
    public void Every_sound_is_heard_and_never_cracks(string name)
    {
        var clip = SoundStore.Find(name)!;
        var samples = SamplesOf(clip);
        // Sounds whose names begin with "music" are treated as loops, which changes what their
        // ends are compared with.
        var loops = name.StartsWith("music", StringComparison.Ordinal);

        Assert.Equal(clip.Length, samples.Length / 2 / (float)SoundClip.Rate, 0.001);
        Assert.InRange(samples.Max(Math.Abs), 0.1f, 0.6f);
        // The average must lie near zero, so the wave has no constant offset.
        Assert.InRange(samples.Average(), -0.002f, 0.002f);
        // A sound played once must start and end near silence. A loop may start at any level as
        // long as it meets its end; samples[^2] is the last one of the left channel.
        Assert.InRange(Math.Abs(samples[0] - (loops ? samples[^2] : 0)), 0, 0.02f);
        Assert.InRange(Math.Abs(samples[^2] - (loops ? samples[0] : 0)), 0, 0.02f);
    }

    [Theory]
    [InlineData("Pluck", "A4", 440)]
    [InlineData("Pluck", "C6", 1046.5)]
    [InlineData("Wood", "C5", 523.25)]
    [InlineData("Round", "Bb3", 233.08)]
    public void Notes_are_in_tune(string timbre, string note, double frequency)
    {
        var samples = SamplesOf(Synth.Read($$"""{ "strokes": [{ "timbre": "{{timbre}}", "notes": "{{note}}", "decay": 1.5 }] }"""));

        // The note must be stronger at its own frequency than one percent beside it, for A4 at
        // 435.6 and 444.4. A semitone is about six percent, so this is much finer.
        var right = StrengthAt(samples, frequency);
        Assert.True(right > StrengthAt(samples, frequency * 1.01) && right > StrengthAt(samples, frequency * 0.99));
    }

    [Theory]
    [InlineData("""{ "strokes": [{ "notes": "H4" }] }""", "H4")]
    [InlineData("""{ "strokes": [{ "notes": "A" }] }""", "'A'")]
    [InlineData("""{ "strokes": [{ "loudness": 1 }] }""", "loudness")]
    [InlineData("""{ "music": { "chords": ["C Xm"], "voices": [{ "pattern": ["1......."] }] } }""", "Xm")]
    [InlineData("""{ "music": { "chords": ["C"], "voices": [{ "pattern": ["1..."] }] } }""", "1...")]
    [InlineData("""{ "volume": 1 }""", "nothing")]
    [InlineData("{", "")]
    public void A_recipe_that_cannot_be_played_is_refused_at_once_and_says_why(string recipe, string reason)
    {
        // The error must come from Read itself, not later when the clip is prepared.
        var error = Assert.Throws<FormatException>(() => Synth.Read(recipe));
        Assert.Contains(reason, error.Message);
    }

    internal static float[] SamplesOf(SoundClip clip)
    {
        clip.Prepare();
        // The samples may appear some time after Prepare returns. If they are still missing after
        // a minute, ConvertAll throws on the null.
        SpinWait.SpinUntil(() => clip.Samples is not null, TimeSpan.FromMinutes(1));
        return Array.ConvertAll(clip.Samples!, sample => sample / (float)short.MaxValue);
    }

    private static double StrengthAt(float[] samples, double frequency)
    {
        // Correlates the left channel with a cosine and a sine; the sum of both squares measures
        // the strength at this frequency whatever the phase. The first 2000 frames, where the note
        // sets in, are skipped.
        var (x, y) = (0.0, 0.0);
        for (var i = 2000; i < 22000; i++)
        {
            var (sin, cos) = Math.SinCos(Math.Tau * frequency * i / SoundClip.Rate);
            x += samples[i * 2] * cos;
            y += samples[i * 2] * sin;
        }

        return (x * x) + (y * y);
    }
}
