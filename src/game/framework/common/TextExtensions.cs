using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Core.Common.Extensions;

public static partial class TextExtensions
{
    private static readonly NumberFormatInfo s_groups = new() { NumberGroupSeparator = " " };

    /// <summary>Writes 1234567 as "1 234 567".</summary>
    public static string ToNumberGroups<T>(this T number)
        where T : IFormattable => number.ToString("#,0", s_groups);

    /// <summary>Writes "HelloWorld" as "Hello world".</summary>
    public static string ToSentenceCase(this string text) =>
        WordStart().Replace(text, match => $"{match.Value[0]} {char.ToLowerInvariant(match.Value[1])}");

    /// <summary>Writes "HelloWorld" as "hello_world".</summary>
    public static string ToSnakeCase(this string text) => Capital().Replace(text, "$1_$2").ToLowerInvariant();

    public static string FirstCharToUpper(this string? input) => string.IsNullOrEmpty(input)
        ? throw new ArgumentException("String parameter is null or empty!", nameof(input))
        : char.ToUpperInvariant(input[0]) + input[1..];

    /// <summary>Reads a whole number; "NaN" is 0, and anything else is an error.</summary>
    public static int GetInt(this string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
        : text == "NaN" ? 0
        : throw new FormatException($"Can't parse: {text} to int!");

    /// <summary>Reads a document; none from an empty text.</summary>
    public static XDocument? ToXML(this string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            return null;
        }

        // This reader refuses documents that define their own marks, which could name files or grow without end.
        using var reader = XmlReader.Create(new StringReader(text));
        return XDocument.Load(reader);
    }

    /// <summary>Hides the text from a letter on, with its place kept, so that it can be typed out.</summary>
    public static string ToOpacity(this string text, int index) => $"{text[..index]}<color=#00000000>{text[index..]}</color>";

    /// <summary>Writes the marks with which authors allow and forbid line breaks as the characters that do so.</summary>
    public static string ReplaceZWSP(this string text) => text.Replace("&zwsp;", "\u200B").Replace("&wj;", "\u2060");

    /// <summary>Removes all but European and East Asian letters, digits and common marks.</summary>
    public static string RemoveEmoji(this string text) => Unwritable().Replace(text, "");

    /// <summary>Writes each end of a line, whichever system it comes from, as "\n" in two letters.</summary>
    public static string EncodeNewLines(this string text) =>
        text.Replace("\r\n", "\n").Replace("\n\r", "\n").Replace('\r', '\n').Replace("\n", @"\n");

    /// <summary>Turns each written "\n" into the end of a line, which is the same on every system.</summary>
    public static string DecodeNewLines(this string text) => text.Replace(@"\n", "\n");

    [GeneratedRegex("[a-z][A-Z]")]
    private static partial Regex WordStart();

    [GeneratedRegex("(.)([A-Z])")]
    private static partial Regex Capital();

    [GeneratedRegex("[^ -9?A-Z_a-z¢À-ÖØ-Ýß-öø-ýÿŒœŸЁА-яё々〆〤。，、！？ぁ-ゔァ-ヴー０-９Ａ-Ｚａ-ｚ一-龥가-힣]")]
    private static partial Regex Unwritable();
}
