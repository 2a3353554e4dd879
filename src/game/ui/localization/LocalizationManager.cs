/*
 * Turns keys into texts of the current language, using one dictionary for the injected providers
 * and one for those registered for a while. Set changes Locale and runs Setup, which loads both
 * dictionaries and the fonts, then swaps the dictionaries in together and has the registered
 * ILocalizable objects show themselves again. Register merges one more provider's texts without
 * reloading the rest. Localize only reads what is loaded, so a key whose text has not arrived is
 * shown itself.
 */
using System.Globalization;
using Core.Common;
using Core.Common.Extensions;
using Core.Localization.Font;
using Core.Setup;
using Engine.Text;

namespace Core.Localization;

[Setup(Grant = [SetupID.Localization], Dependency = [SetupID.Addressable])]
public sealed partial class LocalizationManager : ILocalizationManager, ISetupable
{
    private readonly List<ILocalizable> _localizables = [];
    /// <summary>
    /// In order of registration, the latest last; Setup asks them again for each new language.
    /// </summary>
    private readonly List<ILocalizationProvider> _places = [];
    private Dictionary<string, string> _dictionary = [];
    private Dictionary<string, string> _textsOfPlaces = [];

    public Locale Locale { get; private set; } = Language.Get();

    /// <summary>The language whose texts are shown: another than <see cref="Locale"/> when that one has none.</summary>
    public Locale ShownLocale => Config?.Get(Locale)?.Locale ?? Locale;

    /// <summary>The languages that the player can choose.</summary>
    public IEnumerable<Locale> Locales => Config?.Localizations.Select(data => data.Locale) ?? [];

    [Inject]
    private FontManager FontManager { get; set; } = null!;

    [Inject]
    private List<ILocalizationProvider> Providers { get; set; } = [];

    [Inject(Optional = true)]
    private LocalizationConfig? Config { get; set; }

    /// <summary>Changes the language of everything that is on the screen, and remembers the choice.</summary>
    public void Set(Locale locale) => Apply(locale).SafeForget();

    public async Flow<bool> Setup()
    {
        // Locale can change during the awaits below, so the run keeps the one it began with and
        // compares the two before it stores any texts.
        var locale = Locale;
        var texts = await Load(Providers, locale);
        // Reversed because the first text read for a key is kept: the provider registered last has
        // to be read first for its text to win.
        var textsOfPlaces = await Load(Enumerable.Reverse(_places), locale);
        await FontManager.SetupFontFallbacks(locale);
        if (locale != Locale)
        {
            // A later choice has overtaken this one.
            return true;
        }

        (_dictionary, _textsOfPlaces) = (texts, textsOfPlaces);
        // Goes by the language shown, not the one chosen: if Arabic is chosen but the first
        // language stands in for it, the texts still run from left to right. This and the calls of
        // Localize below need the new state, so they follow the swap.
        Fonts.ReadsRightToLeft = ShownLocale == Locale.AR;
        Time.SetLiteral(TimeInterval.Day, Localize("time.day"));
        Time.SetLiteral(TimeInterval.Hour, Localize("time.hour"));
        Time.SetLiteral(TimeInterval.Minute, Localize("time.minute"));
        Time.SetLiteral(TimeInterval.Second, Localize("time.second"));
        LocalizeAll();
        return true;
    }

    /// <summary>
    /// Adds the texts of something that lives only for a while, such as a location. Where several have a key, the latest one's
    /// text is shown; those that are needed everywhere go before all.
    /// </summary>
    public async Flow Register(ILocalizationProvider provider)
    {
        var text = await provider.Load(Locale);
        if (!string.IsNullOrWhiteSpace(text))
        {
            // Removing it first moves a provider that registers again to the end, where it counts
            // as the latest, and keeps it from being listed twice.
            _places.Remove(provider);
            _places.Add(provider);
            var texts = new Dictionary<string, string>();
            TextFile.Read(text, texts);
            // The new texts are in already, so the older ones only fill gaps: old a=1, b=2 and new
            // a=3 give a=3, b=2.
            foreach (var (key, other) in _textsOfPlaces)
            {
                texts.TryAdd(key, other);
            }

            _textsOfPlaces = texts;
            LocalizeAll();
        }
    }

    /// <summary>From the next change of language on, this one is no longer asked.</summary>
    public void Unregister(ILocalizationProvider provider) => _places.Remove(provider);

    public void AddLocalizable(ILocalizable localizable)
    {
        // An object added twice is still listed once, so a single removal is enough.
        if (!_localizables.Contains(localizable))
        {
            _localizables.Add(localizable);
        }
    }

    public void RemoveLocalizable(ILocalizable localizable) => _localizables.Remove(localizable);

    public string Localize(string? key, IReadOnlyList<object?>? parameters = null)
    {
        if (string.IsNullOrEmpty(key))
        {
            return "";
        }

        var lookup = key;
        // "upgrade.hint:12;wood" gives the name "upgrade.hint" and the parameters "12" and "wood",
        // which replace those of the caller. A key without a colon is a single part, does not
        // match and keeps the caller's parameters.
        if (key.Split(':') is [var name, var own, ..])
        {
            lookup = name;
            parameters = own.Split(';');
        }

        if (Find(lookup) is not { } text)
        {
            Log.Warning($"{Locale}: no localization for key: {lookup}");
            // Shows the whole key, its own parameters included, while the warning names only the
            // part that was looked up.
            text = key;
        }
        else if (parameters is { Count: > 0 })
        {
            // Without parameters the text skips formatting, so a "{0}" in it stays visible.
            text = Format(lookup, text, parameters);
        }

        return text.ReplaceZWSP();
    }

    private static async Flow<Dictionary<string, string>> Load(IEnumerable<ILocalizationProvider> providers, Locale locale)
    {
        var dictionary = new Dictionary<string, string>();
        // Where several providers have a key, the first one's text stays; a provider that brings
        // null adds nothing.
        foreach (var text in await Flow.WhenAll(providers.Select(provider => provider.Load(locale))))
        {
            TextFile.Read(text, dictionary);
        }

        return dictionary;
    }

    /// <summary>
    /// The texts needed everywhere are asked first, so a registered provider can add keys but not
    /// replace theirs.
    /// </summary>
    private string? Find(string key) => _dictionary.GetValueOrDefault(key) ?? _textsOfPlaces.GetValueOrDefault(key);

    private string Format(string key, string text, IReadOnlyList<object?> parameters)
    {
        // A string that is itself a key becomes its text, so "wood" is translated if there is such
        // a key, while "12" stays as it is. A LocalizationText is resolved with its own
        // parameters, however deeply they are nested.
        var values = parameters
            .Select(value => value switch
            {
                LocalizationText inner => Localize(inner.Key, inner.Parameters),
                string inner when Find(inner) is not null => Localize(inner),
                _ => value,
            })
            .ToArray();
        try
        {
            // A text with "{2}" but only two values throws and is then shown unfilled; surplus
            // values do no harm.
            return string.Format(CultureInfo.InvariantCulture, text, values);
        }
        catch (FormatException)
        {
            Log.Error($"{Locale}: the text of {key} wants other parameters than the {values.Length} it gets: {text}");
            return text;
        }
    }

    private async Flow Apply(Locale locale)
    {
        if (locale != Locale)
        {
            // Must be set before Setup, which reads it to know what to load and, in a run still
            // under way, to notice the later choice.
            Locale = locale;
            Language.Set(locale);
            await Setup();
            ShowLocaleInMenu();
        }
    }

    // Localizing one text can create or destroy others.
    private void LocalizeAll()
    {
        foreach (var localizable in _localizables.ToArray())
        {
            localizable.Localize();
        }
    }
}
