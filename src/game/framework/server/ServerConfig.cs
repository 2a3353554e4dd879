using Engine.Assets;
using Engine.Files;

namespace Core.Common.Server;

/// <summary>The addresses of the game's servers, and which environment of them is in force on this device.</summary>
public sealed class ServerConfig : ConfigAsset, IInitialize
{
    public const string KEY = "System.Environment";

    private readonly List<URLConfig> _urls = [];
    private readonly List<DomainConfig> _domains = [];

    public Environment Environment { get; private set; }

    public void Initialize()
    {
        Setup(StoredEnvironment());
        foreach (var domain in _domains)
        {
            Request.Setup(domain.Domain, domain.Mirrors);
        }
    }

    public void Setup(Environment environment)
    {
        Environment = environment;
        foreach (var url in _urls)
        {
            url.Environment = environment;
        }
    }

    /// <summary>The address of a named server, or null when none is configured.</summary>
    public string? Get(string server) => _urls.Find(url => url.Server == server)?.ToString();

    /// <summary>Changes the environment, also for later starts.</summary>
    public void Set(Environment environment)
    {
        Preferences.Current.Set(KEY, environment.ToString());
        Setup(environment);
    }

    /// <summary>Goes back to production, also for later starts.</summary>
    public void Unset()
    {
        Preferences.Current.Delete(KEY);
        Setup(Environment.Production);
    }

    private static Environment StoredEnvironment()
    {
        var name = Preferences.Current.GetText(KEY, nameof(Environment.Production));
        if (Enum.TryParse<Environment>(name, out var environment) && Enum.IsDefined(environment))
        {
            return environment;
        }

        Log.Warning($"[ServerConfig] Unknown environment '{name}', production is used");
        return Environment.Production;
    }
}
