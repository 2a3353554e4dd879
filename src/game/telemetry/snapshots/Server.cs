/*
 * Names the setting that SnapshotsSaver reads to find the server's address.
 */
using Core.Common.Server;

namespace Core.SnapshotSaviour;

[Server]
public static class Server
{
    public const string SnapshotsServerURL = "SnapshotsServerURL";
}
