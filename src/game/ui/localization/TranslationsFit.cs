/*
 * Compares every further language of a LocalizationConfig with its first one. A translation fails
 * if the first language lacks its key or one of its parameters. A key that a translation leaves
 * out passes, since LocalizationConfig.Load takes that text from the first language.
 */
using System.Text.RegularExpressions;
using Engine.Assets;

namespace Core.Localization;

/// <summary>
/// A translation must belong to a text of the first language, and must not wait for a parameter that this one lacks.
/// </summary>
public sealed partial class TranslationsFit : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (config, _) in content.Find<LocalizationConfig>())
        {
            Check(content, config.Localizations);
        }
    }

    private static void Check(ContentCheck content, IReadOnlyList<LocalizationData> files)
    {
        var originals = files is [var first, ..] ? TextFile.Load(first) : [];
        foreach (var file in files.Skip(1))
        {
            foreach (var (key, text) in TextFile.Load(file))
            {
                if (!originals.TryGetValue(key, out var original))
                {
                    content.Fail($"{file.Locale}", $"'{key}' translates nothing");
                }
                else if (ParametersOf(text).Except(ParametersOf(original)).Any())
                {
                    content.Fail($"{file.Locale}", $"'{key}' has other parameters than '{original}'");
                }
            }
        }
    }

    /// <summary>
    /// For an original "{0} of {1}", a translation with only "{1}" passes, and one with "{2}"
    /// fails.
    /// </summary>
    private static IEnumerable<string> ParametersOf(string text) => Parameter().Matches(text).Select(match => match.Value);

    /// <summary>
    /// Stops after the digits, so "{0}" and "{0:N0}" both give "{0" and count as the same
    /// parameter.
    /// </summary>
    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Parameter();
}
