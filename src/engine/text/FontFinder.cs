/*
 * Chooses typefaces for RichTextKit. TypefaceFromStyle answers with the main font's face;
 * MatchCharacter goes through the fallbacks in order and then asks the system, whose answers are
 * cached.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;
using Topten.RichTextKit;

namespace Engine.Text;

/// <summary>Tells the layout which face has a character: the main font, a fallback, or whatever the system finds.</summary>
internal sealed class FontFinder : FontMapper, ICharacterMatcher
{
    /// <summary>
    /// Keeps null answers too, so a character that the system lacks is searched and warned about
    /// once per weight.
    /// </summary>
    private readonly Dictionary<(int Weight, int Character), SKTypeface?> _ofSystem = [];

    private FontFinder()
    {
    }

    /// <summary>
    /// Its first use also registers the finder as the library's character matcher, through Install.
    /// </summary>
    public static FontFinder Instance { get; } = Install();

    /// <summary>
    /// Only the style's weight counts; its font family is ignored.
    /// </summary>
    public override SKTypeface TypefaceFromStyle(IStyle style, bool ignoreFontVariants) =>
        Fonts.Main.FindFace((FontWeight)style.FontWeight) ?? SKTypeface.Default;

    public SKTypeface? MatchCharacter(
        string familyName, int weight, int width, SKFontStyleSlant slant, string[] languages, int character)
    {
        // Control characters and the space get no substitute face, and no warning.
        if (character <= ' ')
        {
            return null;
        }

        foreach (var font in Fonts.Fallbacks)
        {
            if (font.FindFace((FontWeight)weight) is { } face && Pen.Of(face, 1).ContainsGlyph(character))
            {
                return face;
            }
        }

        return AskSystem(weight, character);
    }

    private static FontFinder Install()
    {
        var finder = new FontFinder();
        FontFallback.CharacterMatcher = finder;
        return finder;
    }

    private SKTypeface? AskSystem(int weight, int character)
    {
        if (!_ofSystem.TryGetValue((weight, character), out var face))
        {
            face = SKFontManager.Default.MatchCharacter(null, Font.StyleOf(weight), null, character);
            _ofSystem[(weight, character)] = face;
            // Format characters, such as the joiner U+200D, are invisible, so lacking them leaves
            // no gap to report.
            if (face is null && Rune.GetUnicodeCategory(new Rune(character)) != UnicodeCategory.Format)
            {
                Log.Warning($"No font has the character U+{character:X4}, so texts show a gap in its place.");
            }
        }

        return face;
    }
}
