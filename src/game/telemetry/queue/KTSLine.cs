using System.Globalization;
using System.Text.RegularExpressions;
using Core.Common.Scopes;

namespace Core.Analytics;

/// <summary>Writes records as the server reads them: one line each, the pairs "key=value" parted by a mark.</summary>
internal static partial class KTSLine
{
    public const string LineMark = "#os#";

    private const string PairMark = "#is#";

    public static string Write(IEnumerable<KeyValuePair<string, object?>> payload)
    {
        using var scope = StringBuilderScope.Create(out var line);
        foreach (var (key, value) in payload)
        {
            if (line.Length > 0)
            {
                line.Append(PairMark);
            }

            line.Append(Clean(key)).Append('=').Append(Clean(Convert.ToString(value, CultureInfo.InvariantCulture)));
        }

        return line.ToString();
    }

    // A value that ends with half a mark would make a whole one with what follows.
    [GeneratedRegex(@"[\r\n]|#[io]s(#|\z)")]
    private static partial Regex Marks();

    /// <summary>Without this, a name such as that of a device could pass for further pairs or records.</summary>
    private static string Clean(string? text)
    {
        text ??= "";

        // What is left may close up to another mark.
        while (Marks().IsMatch(text))
        {
            text = Marks().Replace(text, "");
        }

        return text;
    }
}
