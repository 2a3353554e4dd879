/*
 * Names the ServerConfig entry from which KTSImpl.Setup reads the service's URL.
 */
using Core.Common.Server;

namespace Core.Analytics;

[Server]
public static class Server
{
    public const string KTSServerURL = "KTSServerURL";
}
