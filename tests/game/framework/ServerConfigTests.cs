/*
 * Checks which address a server name yields in the chosen environment. Each read of Restarted
 * loads and initialises the config anew, so a choice made on one instance reaches the next through
 * what was stored, as after a restart.
 */
using Core.Common.Server;
using Engine.Files;

public sealed class ServerConfigTests : PlayFixture
{
    public ServerConfigTests() => Write("Servers", """
        { "$type": "ServerConfig", "urls": [{ "server": "Stats", "production": "https://p", "staging": "https://s" }] }
        """);

    private ServerConfig Restarted
    {
        get
        {
            var config = LoadAnew<ServerConfig>("Servers");
            config.Initialize();
            return config;
        }
    }

    [Fact]
    public void The_environment_is_kept_until_it_is_unset()
    {
        Assert.Equal("https://p", Restarted.Get("Stats"));
        // Names are matched with regard to case, and an unknown one gives null.
        Assert.Null(Restarted.Get("stats"));

        // Written in full because System has an Environment too.
        Restarted.Set(Core.Common.Server.Environment.Staging);
        Assert.Equal("https://s", Restarted.Get("Stats"));

        Restarted.Unset();
        Assert.Equal("https://p", Restarted.Get("Stats"));
    }

    [Fact]
    public void An_unknown_environment_counts_as_production()
    {
        Preferences.Current.Set(ServerConfig.KEY, "Moon");

        Assert.Equal("https://p", Restarted.Get("Stats"));
        Assert.Contains(Log, line => line.Text.Contains("'Moon'"));
    }
}
