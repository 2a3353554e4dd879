namespace Core.Common.Server;

/// <summary>A host, and others that serve the same.</summary>
public sealed class DomainConfig
{
    private readonly string _domain = "";
    private readonly List<string> _mirrors = [];

    public string Domain => _domain;

    public IReadOnlyList<string> Mirrors => _mirrors;
}
