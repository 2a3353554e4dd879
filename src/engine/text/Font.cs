using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// A typeface in several weights: from files by weight that come with the game, else the first of these families that
/// the system has.
/// </summary>
public sealed class Font(Dictionary<int, string> files, params string[] systemNames)
{
    private readonly Dictionary<int, SKTypeface?> _faces = [];

    /// <summary>Where font files lie. A file's name is meant within this folder.</summary>
    public static string Folder { get; } = Path.Combine(AppContext.BaseDirectory, "fonts");

    /// <summary>The face of the nearest weight; null when neither the game nor the system has the font.</summary>
    internal SKTypeface? FindFace(FontWeight weight)
    {
        if (!_faces.TryGetValue((int)weight, out var face))
        {
            face = LoadFile((int)weight) ?? AskSystem((int)weight);
            _faces[(int)weight] = face;
        }

        return face;
    }

    private SKTypeface? LoadFile(int weight) => files
        .OrderBy(file => Math.Abs(file.Key - weight))
        .Select(file => Path.Combine(Folder, Path.GetFileName(file.Value)))
        .Where(File.Exists)
        .Select(SKTypeface.FromFile)
        .FirstOrDefault(face => face is not null);

    // Systems answer with some other family when they lack the one asked for.
    private SKTypeface? AskSystem(int weight) => systemNames
        .Select(name => (Name: name, Face: SKFontManager.Default.MatchFamily(name, StyleOf(weight))))
        .FirstOrDefault(match => string.Equals(match.Face?.FamilyName, match.Name, StringComparison.OrdinalIgnoreCase))
        .Face;

    internal static SKFontStyle StyleOf(int weight) => new(weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
}

/// <summary>How heavy letters are.</summary>
public enum FontWeight
{
    /// <summary>For long reading.</summary>
    Regular = 400,

    /// <summary>A little firmer.</summary>
    SemiBold = 600,

    /// <summary>For body texts on busy ground.</summary>
    Bold = 700,

    /// <summary>For titles, buttons and numbers.</summary>
    ExtraBold = 800,
}
