/*
 * Keeps the chosen language in the preferences under one key, as the name of its Locale. Get falls
 * back to the system's language if nothing is stored or the stored name is unknown, so callers
 * always receive a defined Locale.
 */
using Engine.Files;
using Engine.Platform;

namespace Core.Localization;

/// <summary>The language that the player chose; without a choice, that of their system.</summary>
public static class Language
{
    private const string Key = "System.Language.Default";

    public static Locale Get()
    {
        var chosen = Preferences.Current.GetText(Key);
        if (chosen is null)
        {
            return GetSystemLanguage();
        }

        // TryParse takes any number as well, so "42" would pass without IsDefined.
        if (Enum.TryParse<Locale>(chosen, out var locale) && Enum.IsDefined(locale))
        {
            return locale;
        }

        Log.Warning($"There is no language '{chosen}', so the system's is used.");
        return GetSystemLanguage();
    }

    /// <summary>
    /// Only the part before the first "-" or "_" counts: "pt-BR" gives PT, and a language not
    /// listed gives EN.
    /// </summary>
    public static Locale GetSystemLanguage() => SystemServices.Current.Language.Split('-', '_')[0].ToLowerInvariant() switch
    {
        "ar" => Locale.AR,
        "zh" => Locale.ZH,
        "fr" => Locale.FR,
        "de" => Locale.DE,
        "it" => Locale.IT,
        "ja" => Locale.JA,
        "ko" => Locale.KO,
        "pt" => Locale.PT,
        "ru" => Locale.RU,
        "es" => Locale.ES,
        _ => Locale.EN,
    };

    public static void Set(Locale locale) => Preferences.Current.Set(Key, locale.ToString());

    /// <summary>Forgets the choice.</summary>
    public static void Unset() => Preferences.Current.Delete(Key);
}
