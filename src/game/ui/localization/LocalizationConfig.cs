using Core.Common.Components;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Which languages the game speaks, and where their texts are.</summary>
public sealed class LocalizationConfig : ConfigAsset
{
    public const string Address = "Common/Configs/LocalizationConfig";

    [Needed]
    private readonly List<LocalizationData> _localizations = [];

    public IReadOnlyList<LocalizationData> Localizations => _localizations;

    /// <summary>The texts of a language; those of the first one, if it has none.</summary>
    public LocalizationData? Get(Locale locale) =>
        _localizations.Find(data => data.Locale == locale) ?? _localizations.FirstOrDefault();

    /// <summary>Loads the texts of a language. What it lacks comes from the first one.</summary>
    public async Flow<string?> Load(Locale locale)
    {
        if (_localizations is not [var first, ..])
        {
            return null;
        }

        var own = Get(locale)!;
        return own == first ? await Read(own) : $"{await Read(own)}\n{await Read(first)}";
    }

    // A game full of keys is no game, so missing texts must not pass for none.
    private static async Flow<string> Read(LocalizationData data) =>
        (await AssetStore.Current.Load<TextAsset>(data.Asset))?.Text
        ?? throw new InvalidOperationException($"The texts for {data.Locale} can't be loaded.");
}

public sealed class LocalizationData
{
    public Locale Locale { get; private set; }

    public AssetReference<TextAsset> Asset { get; private set; } = new("");
}
