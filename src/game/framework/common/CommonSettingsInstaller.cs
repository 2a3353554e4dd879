/*
 * Loads the server configuration synchronously during installation and registers that one object
 * with the container; if the load yields null, nothing is bound.
 */
using Core.Common.Server;
using Engine.Assets;

namespace Core.Common;

/// <summary>Binds the addresses of the game's servers.</summary>
public sealed class CommonSettingsInstaller : Installer
{
    public override void Install()
    {
        if (AssetStore.Current.LoadNow<ServerConfig>("Common/Configs/ServerConfig") is { } config)
        {
            Container.AddFactory(_ => config).Eager();
        }
    }
}
