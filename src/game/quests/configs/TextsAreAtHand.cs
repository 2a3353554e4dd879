/*
 * Checks that localization keys have a text where they are used. Check first reports localization
 * configs that no location uses, then lets CheckKeys compare the texts of those in use, and last
 * goes through the marked fields of each place's quests, map kinds and merge board. FindKeys
 * supplies the keys of a config for that last step.
 */
using Core.Localization;
using Engine.Assets;
using Game.Expedition.Maps;

namespace Game.Quests;

/// <summary>
/// Finds texts that no place has, or only another one than where they are asked for: players would see their keys. Of two texts
/// for one key, they would sometimes see the wrong one.
/// </summary>
public sealed class TextsAreAtHand : IContentRule
{
    public void Check(ContentCheck content)
    {
        var places = QuestPlace.FindAll(content);
        // The config at LocalizationConfig.Address belongs to no location, so it is added by hand.
        // A location without texts puts a null into the set, which OfType drops below.
        var shown = places.Select(place => place.Location.Localization)
            .Append(AssetStore.Current.LoadNow<LocalizationConfig>(LocalizationConfig.Address)).ToHashSet();
        foreach (var (_, where) in content.Find<LocalizationConfig>().Where(found => !shown.Contains(found.Value)))
        {
            content.Fail(where, "no location has these texts as its localizationConfig");
        }

        CheckKeys(content, shown.OfType<LocalizationConfig>());
        var textsOf = places.ToDictionary(place => place.Id, place => FindKeys(place.Location.Localization));
        // Keys from configs that aren't a location's own count as at hand on every place,
        // including those of a config reported above.
        var everywhere = content.Find<LocalizationConfig>().Select(found => found.Value)
            .Except(places.Select(place => place.Location.Localization)).SelectMany(FindKeys).ToHashSet();
        foreach (var place in places)
        {
            // OfType also drops the null of a location without a merge board.
            var seen = place.Askers.Concat(MapLife.KindsOf(place.Assets)).Append(place.Location.MergeBoard).OfType<ConfigAsset>();
            foreach (var (mark, field, value, where) in seen.SelectMany(content.FindMarkedWithin<LocalizationKeyAttribute>))
            {
                // Fails only if another place has the key. If none has, FirstOrDefault gives an
                // empty pair whose Key is null, and nothing is reported here.
                if (mark.Read(value) is { } key && !everywhere.Contains(key) && !textsOf[place.Id].Contains(key)
                    && textsOf.FirstOrDefault(other => other.Value.Contains(key)).Key is { } owner)
                {
                    content.Fail(where, $"{field} '{key}' has a text on {owner}, but none on {place.Id}");
                }
            }
        }
    }

    private static void CheckKeys(ContentCheck content, IEnumerable<LocalizationConfig> configs)
    {
        // Texts are compared within one locale. The first text for a key stays, and later ones are
        // measured against it.
        var known = new Dictionary<(Locale, string), (string Text, LocalizationConfig Config)>();
        foreach (var (config, file) in configs.SelectMany(config => config.Localizations, (config, file) => (config, file)))
        {
            foreach (var (key, text) in TextFile.Load(file))
            {
                // TryAdd returns false for a known key; "is var other" then always matches and
                // merely names the earlier entry. The same text twice is no failure.
                if (!known.TryAdd((file.Locale, key), (text, config)) && known[(file.Locale, key)] is var other && other.Text != text)
                {
                    content.Fail($"{file.Locale}", $"'{key}' is '{text}' in {config.AssetName}, but '{other.Text}' in {other.Config.AssetName}");
                }
            }
        }
    }

    /// <summary>
    /// Joins the keys of all locales, so a key with a text in one language counts as there. No
    /// config gives an empty set.
    /// </summary>
    private static HashSet<string> FindKeys(LocalizationConfig? texts) =>
        [.. (texts?.Localizations ?? []).SelectMany(file => TextFile.Load(file).Keys)];
}
