using Core.Common.Components;
using Engine.Assets;

namespace Core.Localization;

/// <summary>Which languages the game speaks, and where their texts are.</summary>
public sealed class LocalizationConfig : ConfigAsset
{
    public const string Address = "Common/Configs/LocalizationConfig";

    [Needed]
    private readonly List<LocalizationData> _localizations = [];

    /// <summary>The languages whose texts are there, and the first one in any case.</summary>
    public IReadOnlyList<LocalizationData> Localizations => [.. _localizations.Where((data, i) => i == 0 || data.Asset.IsKeyValid)];

    /// <summary>The texts of a language; those of the first one, if it has none.</summary>
    public LocalizationData? Get(Locale locale) =>
        Localizations.FirstOrDefault(data => data.Locale == locale) ?? Localizations.FirstOrDefault();

    /// <summary>Loads the texts of a language. What it lacks comes from the first one.</summary>
    public async Flow<string?> Load(Locale locale)
    {
        if (Localizations is not [var first, ..])
        {
            return null;
        }

        // A game full of keys is no game, so missing texts must not pass for none.
        var own = Get(locale)!;
        var texts = await Read(first) ?? throw new InvalidOperationException($"The texts for {first.Locale} can't be loaded.");
        return own == first ? texts : $"{await Read(own)}\n{texts}";
    }

    private static async Flow<string?> Read(LocalizationData data) => (await AssetStore.Current.Load<TextAsset>(data.Asset))?.Text;
}

public sealed class LocalizationData
{
    public Locale Locale { get; private set; }

    public AssetReference<TextAsset> Asset { get; private set; } = new("");
}
