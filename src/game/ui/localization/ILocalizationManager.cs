namespace Core.Localization;

/// <summary>Knows every text of the game in the player's language.</summary>
public interface ILocalizationManager
{
    Locale Locale { get; }

    /// <summary>Tells this one of every change of language until it is removed.</summary>
    void AddLocalizable(ILocalizable localizable);

    void RemoveLocalizable(ILocalizable localizable);

    /// <summary>
    /// The text of a key with {0}, {1}… replaced by the parameters, or by their texts if they are keys. A key can bring its
    /// own: "upgrade.hint:12;wood".
    /// </summary>
    string Localize(string? key, IReadOnlyList<object?>? parameters = null);
}
