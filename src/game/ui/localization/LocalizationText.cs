namespace Core.Localization;

/// <summary>A text to show, in whatever language. Parameters can be such texts themselves.</summary>
public readonly struct LocalizationText(string? key, params IEnumerable<object?> parameters)
{
    private readonly object?[]? _parameters = [.. parameters];

    public string? Key { get; } = key;

    public IReadOnlyList<object?> Parameters => _parameters ?? [];

    public bool IsValid => !string.IsNullOrEmpty(Key);

    public static implicit operator LocalizationText(string? key) => new(key);
}
