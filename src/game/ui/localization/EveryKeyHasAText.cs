/*
 * Gathers the keys of all LocalizationData files into one set and fails the marked fields and
 * LocalizationModule keys that are not in it. A key passes as soon as one language has it.
 */
using Core.UI.Components;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Finds keys in configs and templates for which no language has a text.</summary>
public sealed class EveryKeyHasAText : IContentRule
{
    public void Check(ContentCheck content)
    {
        var keys = content.Find<LocalizationData>().SelectMany(file => TextFile.Load(file.Value).Keys).ToHashSet();
        foreach (var (mark, field, value, place) in content.FindMarked<LocalizationKeyAttribute>())
        {
            Check(mark.Read(value), $"{field} ", place);
        }

        foreach (var (text, place) in content.Find<LocalizationModule>())
        {
            // Parameters are cut off first, so "upgrade.hint:12;wood" is looked up as
            // "upgrade.hint".
            Check(text.Key?.Split(':')[0], "", place);
        }

        void Check(string? key, string field, string place)
        {
            if (!string.IsNullOrEmpty(key) && !keys.Contains(key))
            {
                content.Fail(place, $"{field}'{key}' has no text");
            }
        }
    }
}
