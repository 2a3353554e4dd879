namespace Core.Localization;

/// <summary>Brings the texts of one part of the game.</summary>
public interface ILocalizationProvider
{
    /// <summary>All its texts in a language, or none.</summary>
    Flow<string?> Load(Locale locale);
}
