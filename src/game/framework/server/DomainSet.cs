namespace Core.Common.Server;

/// <summary>The mirrors of one domain, taken in turn. All requests to the domain share the turn.</summary>
public sealed class DomainSet(IReadOnlyList<string> domains)
{
    private readonly IReadOnlyList<string> _domains = domains;
    private int _index = Rng.Range(0, domains.Count);

    public string Get() => _domains[_index];

    public string Next()
    {
        _index = (_index + 1) % _domains.Count;
        return Get();
    }
}
