using Core.Common.Components;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Which languages the game speaks, and where their texts are.</summary>
public sealed class LocalizationConfig : ConfigAsset
{
    private readonly List<LocalizationData> _localizations = [];

    public IReadOnlyList<LocalizationData> Localizations => _localizations;

    /// <summary>The texts of a language; those of the first one, if it has none.</summary>
    public LocalizationData? Get(Locale locale) =>
        _localizations.Find(data => data.Locale == locale) ?? _localizations.FirstOrDefault();
}

public sealed class LocalizationData
{
    public Locale Locale { get; private set; }

    public AssetReference<TextAsset> Asset { get; private set; } = new("");
}
