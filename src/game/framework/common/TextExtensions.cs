using System.Globalization;

namespace Core.Common.Extensions;

public static class TextExtensions
{
    private static readonly NumberFormatInfo s_groups = new() { NumberGroupSeparator = " " };

    /// <summary>Writes 1234567 as "1 234 567".</summary>
    public static string ToNumberGroups<T>(this T number)
        where T : IFormattable => number.ToString("#,0", s_groups);

    /// <summary>Hides the text from a letter on, with its place kept, so that it can be typed out.</summary>
    public static string ToOpacity(this string text, int index) => $"{text[..index]}<color=#00000000>{text[index..]}</color>";

    /// <summary>Writes the marks with which authors allow and forbid line breaks as the characters that do so.</summary>
    public static string ReplaceZWSP(this string text) => text.Replace("&zwsp;", "\u200B").Replace("&wj;", "\u2060");

    /// <summary>Turns each written "\n" into the end of a line, which is the same on every system.</summary>
    public static string DecodeNewLines(this string text) => text.Replace(@"\n", "\n");
}
