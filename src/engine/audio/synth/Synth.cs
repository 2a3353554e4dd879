/*
 * Turns a JSON recipe into a sound clip in two stages. Read parses the text at once but gives the
 * clip only a length and a callback, and the samples are computed when that callback runs. Make
 * lays music and strokes on one track, adds echoes and scales last, because echoes change the
 * loudest moment.
 */
using Newtonsoft.Json;

namespace Engine.Audio;

/// <summary>Makes clips from recipes, short texts that say which instruments play what.</summary>
public static class Synth
{
    /// <summary>
    /// Each Make starts from this seed, so a recipe gives the same noise every time.
    /// </summary>
    private const int Seed = 7;
    private const float FadeOut = 0.015f;

    private static readonly JsonSerializerSettings s_strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    /// <summary>The clip that a recipe describes. Throws <see cref="FormatException"/> for one that can't be played.</summary>
    public static SoundClip Read(string recipe)
    {
        try
        {
            var read = JsonConvert.DeserializeObject<SoundRecipe>(recipe, s_strict);
            // Without music, Length parses the strokes' notes, so a misspelt one throws here, not
            // in Make.
            return read is null || (read.Strokes.Count == 0 && read.Music?.Notes().Count() is null or 0)
                ? throw new FormatException("The recipe plays nothing.")
                : new SoundClip(read.Length, () => Make(read));
        }
        catch (JsonException error)
        {
            throw new FormatException(error.Message, error);
        }
    }

    private static float[] Make(SoundRecipe recipe)
    {
        var tones = new Tones(new Random(Seed));
        var track = new Track((int)(recipe.Length * SoundClip.Rate), loops: recipe.Music is not null);
        recipe.Music?.PlayOn(track, tones);
        foreach (var stroke in recipe.Strokes)
        {
            var notes = stroke.Pitches();
            for (var i = 0; i < notes.Length; i++)
            {
                track.Add(tones.Make(stroke, notes[i]), stroke.At + (i * stroke.Spacing), 1, stroke.Pan);
            }
        }

        Room.Apply(track, recipe.Room);
        Finish(track.Samples, recipe.Volume, track.Loops);
        return track.Samples;
    }

    private static void Finish(float[] samples, float volume, bool loops)
    {
        var loudest = samples.Max(Math.Abs);
        var level = loudest > 0 ? volume / loudest : 0;
        for (var i = 0; i < samples.Length; i++)
        {
            // Counts the frames left, the same for both ears: in 100 samples it falls from 50 to
            // 1.
            var left = (samples.Length / 2) - (i / 2);
            var fade = loops ? 1 : Math.Min(1, left / (FadeOut * SoundClip.Rate));
            samples[i] *= level * fade;
        }
    }
}
