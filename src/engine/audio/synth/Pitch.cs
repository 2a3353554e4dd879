using System.Globalization;

namespace Engine.Audio;

/// <summary>Notes as half tones, of which 69 is the A with 440 vibrations a second.</summary>
internal static class Pitch
{
    private static readonly Dictionary<string, int[]> s_chords = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 4, 7, 14],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
    };

    /// <summary>Vibrations a second.</summary>
    public static float Frequency(float halfTone) => 440 * MathF.Pow(2, (halfTone - 69) / 12);

    /// <summary>Reads a note with its octave, such as "A4" or "F#5".</summary>
    public static int ReadNote(string name)
    {
        var (halfTone, octave) = ReadLetter(name);
        return int.TryParse(octave, CultureInfo.InvariantCulture, out var number)
            ? halfTone + ((number + 1) * 12)
            : throw new FormatException($"'{name}' is no note; write it like A4 or F#5.");
    }

    /// <summary>Reads a chord, such as "C", "Am7" or "Gsus4", from its root within this octave upward.</summary>
    public static int[] ReadChord(string name, int octave)
    {
        var (root, kind) = ReadLetter(name);
        return s_chords.TryGetValue(kind, out var steps)
            ? Array.ConvertAll(steps, step => root + step + ((octave + 1) * 12))
            : throw new FormatException($"'{name}' is no chord; known are {string.Join(", ", s_chords.Keys.Select(kind => "C" + kind))}.");
    }

    private static (int HalfTone, string Others) ReadLetter(string name)
    {
        const string letters = "C D EF G A B";
        var halfTone = name.Length == 0 ? -1 : letters.IndexOf(name[0], StringComparison.Ordinal);
        if (halfTone < 0)
        {
            throw new FormatException($"'{name}' doesn't begin with a note from A to G.");
        }

        return name.Length > 1 && name[1] is '#' or 'b'
            ? (halfTone + (name[1] == '#' ? 1 : -1), name[2..])
            : (halfTone, name[1..]);
    }
}
