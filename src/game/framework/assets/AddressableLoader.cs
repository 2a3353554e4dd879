/*
 * Sets up how the asset store turns addresses into places to load from. Setup reads the remote
 * host from the optional server config and installs Fill as the store's address transform; the
 * installer registers the loader as a setup step.
 */
using Core.Common.Server;
using Core.Setup;
using Engine.Assets;

namespace Core.Addressable;

/// <summary>Makes the game's assets ready, and fills the remote host into the addresses that need one.</summary>
[Setup(Grant = [SetupID.Addressable])]
public sealed class AddressableLoader : ISetupable
{
    /// <summary>Stands for the remote host.</summary>
    public const string REMOTE = "$REMOTE$";

    [Inject(Optional = true)]
    private ServerConfig? ServerConfig { get; set; }

    public Flow<bool> Setup()
    {
        // Read once: the transform keeps this value, so a later change of the config needs another
        // Setup.
        var remote = ServerConfig?.Get(Server.AddressablesRemote);
        AssetStore.Current.AddressTransform = address => Fill(address, remote);
        // An empty catalogue makes the setup report false.
        return Flow.FromResult(AssetStore.Current.Catalogue.Entries.Count > 0);
    }

    private static string Fill(string address, string? remote)
    {
        if (!address.Contains(REMOTE))
        {
            return address;
        }

        if (!string.IsNullOrEmpty(remote))
        {
            // With the remote "host", "$REMOTE$/ui" becomes "host/ui".
            return address.Replace(REMOTE, remote);
        }

        Log.Warning($"[Addressable] Location contains {REMOTE}, but {Server.AddressablesRemote} isn't setuped!");
        return address;
    }
}

[Server]
public static class Server
{
    public const string AddressablesRemote = "AddressablesRemote";
}

public sealed class AddressableInstaller : Installer
{
    public override void Install() => Container.AddSetupable<AddressableLoader>();
}
