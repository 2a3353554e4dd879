using System.Net;
using System.Net.Sockets;

/// <summary>A server on this machine, which nobody else can reach. It answers on threads of its own.</summary>
public sealed class LocalServer : IDisposable
{
    private readonly HttpListener _listener = new();
    private readonly Func<string, string, string, (int Code, string Text)> _answer;

    /// <param name="answer">Gets the method, the address without the host as it was sent, and the body.</param>
    public LocalServer(Func<string, string, string, (int Code, string Text)> answer)
    {
        // Where others are reached through a proxy, that one knows nothing of this server.
        HttpClient.DefaultProxy = new WebProxy();
        _answer = answer;
        Url = $"http://127.0.0.1:{FindPort()}";
        _listener.Prefixes.Add(Url + "/");
        _listener.Start();
        _ = Task.Run(Listen);
    }

    public string Url { get; }

    public void Dispose() => _listener.Close();

    private static int FindPort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private async Task Listen()
    {
        while (_listener.IsListening)
        {
            HttpListenerContext call;
            try
            {
                call = await _listener.GetContextAsync();
            }
            catch (Exception error) when (error is HttpListenerException or ObjectDisposedException)
            {
                return;
            }

            using var body = new StreamReader(call.Request.InputStream);
            var (code, text) = _answer(call.Request.HttpMethod, call.Request.RawUrl!, await body.ReadToEndAsync());
            call.Response.StatusCode = code;
            call.Response.Close(System.Text.Encoding.UTF8.GetBytes(text), willBlock: true);
        }
    }
}
