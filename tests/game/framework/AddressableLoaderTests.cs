/*
 * Checks that setting up the loader installs an address transform which puts the configured host
 * in place of the remote mark and leaves other addresses as they are.
 */
using Core.Addressable;
using Core.Common.Server;
using Engine.Assets;
using Engine.Injection;

public sealed class AddressableLoaderTests : PlayFixture
{
    [Theory]
    [InlineData("https://host", "https://host/Hat", 0)]
    [InlineData("", "$REMOTE$/Hat", 1)]
    public void The_remote_host_is_filled_into_addresses_that_need_one(string host, string address, int warnings)
    {
        Write("Servers", $$"""
            { "$type": "ServerConfig", "urls": [{ "server": "AddressablesRemote", "production": "{{host}}" }] }
            """);
        var container = new Container();
        container.AddInstance(LoadAnew<ServerConfig>("Servers"));

        Assert.True(container.Create<AddressableLoader>().Setup().Result);

        // Without a host the setup still succeeds, but the mark stays in the address and one
        // warning is logged.
        Assert.Equal(address, AssetStore.Current.AddressTransform!("$REMOTE$/Hat"));
        Assert.Equal("Items/Hat", AssetStore.Current.AddressTransform("Items/Hat"));
        Assert.Equal(warnings, Log.Count(line => line.Level == LogLevel.Warning));
    }
}
