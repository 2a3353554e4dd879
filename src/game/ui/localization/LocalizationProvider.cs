using Engine.Assets;

namespace Core.Localization;

/// <summary>Brings the texts that are needed everywhere. What a language lacks comes from the first one.</summary>
public sealed class LocalizationProvider : ILocalizationProvider
{
    [Inject(Optional = true)]
    private LocalizationConfig? Config { get; set; }

    public async Flow<string?> Load(Locale locale)
    {
        if (Config is not { Localizations: [var first, ..] })
        {
            return null;
        }

        var own = Config.Get(locale)!;
        return own == first ? await Read(own) : $"{await Read(own)}\n{await Read(first)}";
    }

    // A game full of keys is no game, so missing texts must not pass for none.
    private static async Flow<string> Read(LocalizationData data) =>
        (await AssetStore.Current.Load<TextAsset>(data.Asset))?.Text
        ?? throw new InvalidOperationException($"The texts for {data.Locale} can't be loaded.");
}
