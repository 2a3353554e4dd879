using Engine.Flows;

namespace Engine.Net;

/// <summary>The way to servers. Tests put a <see cref="ScriptedHttp"/> in its place.</summary>
public abstract class Http
{
    /// <summary>The way that the running game takes.</summary>
    public static Http Current { get; set; } = new NetworkHttp();

    /// <summary>
    /// Sends a request and ends, on the game loop, with what became of it. Network and server errors are answers,
    /// never exceptions; only the token ends it as cancelled.
    /// </summary>
    public abstract Flow<HttpResponse> Send(HttpRequest request, CancellationToken token = default);
}

/// <summary>Reaches no server: notes every request and answers as a test says.</summary>
public sealed class ScriptedHttp(Func<HttpRequest, HttpResponse> answer) : Http
{
    /// <summary>All requests so far.</summary>
    public List<HttpRequest> Requests { get; } = [];

    /// <inheritdoc/>
    public override Flow<HttpResponse> Send(HttpRequest request, CancellationToken token = default)
    {
        Requests.Add(request);
        return Flow.FromResult(answer(request));
    }
}
