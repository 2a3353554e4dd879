/*
 * Holds one server's address per environment and gives, as its text, the one for the environment
 * that ServerConfig has set.
 */
namespace Core.Common.Server;

/// <summary>Where one named server is found in each environment.</summary>
public sealed class URLConfig
{
    private readonly string _server = "";
    private readonly string _production = "";
    private readonly string _staging = "";

    public string Server => _server;

    public Environment Environment { get; set; }

    /// <summary>
    /// A new environment needs a case here, or ServerConfig.Get throws for it.
    /// </summary>
    public override string ToString() => Environment switch
    {
        Environment.Production => _production,
        Environment.Staging => _staging,
        _ => throw new InvalidOperationException($"No address of {_server} for the environment {Environment}"),
    };
}
