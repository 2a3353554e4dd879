using Engine.Assets;

namespace Core.Localization;

/// <summary>Brings the texts that are needed everywhere.</summary>
public sealed class LocalizationProvider : ILocalizationProvider
{
    [Inject(Optional = true)]
    private LocalizationConfig? Config { get; set; }

    public async Flow<string?> Load(Locale locale) =>
        Config?.Get(locale) is { } data ? (await AssetStore.Current.Load<TextAsset>(data.Asset))?.Text : null;
}
