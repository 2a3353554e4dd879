namespace Core.Admin.Cheat;

/// <summary>One page of the developer menu. Pages with the same header are shown as one.</summary>
public sealed class CheatList(string header, params IEnumerable<CheatItem> cheats)
{
    public string Header { get; } = header;

    public IReadOnlyList<CheatItem> Cheats { get; } = [.. cheats];
}
