using Core.Localization;

/// <summary>A language in which every text is its own key, followed by what would be put into it.</summary>
public sealed class KeysAsTexts : ILocalizationManager
{
    public Locale Locale => Locale.EN;

    public void AddLocalizable(ILocalizable localizable)
    {
    }

    public void RemoveLocalizable(ILocalizable localizable)
    {
    }

    public string Localize(string? key, IReadOnlyList<object?>? parameters = null) => string.Join(' ', [key ?? "", .. parameters ?? []]);
}
