namespace Core.Localization;

/// <summary>Brings the texts that are needed everywhere.</summary>
public sealed class LocalizationProvider : ILocalizationProvider
{
    [Inject(Optional = true)]
    private LocalizationConfig? Config { get; set; }

    public Flow<string?> Load(Locale locale) => Config?.Load(locale) ?? Flow.FromResult<string?>(null);
}
