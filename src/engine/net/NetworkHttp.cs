/*
 * Runs each request on the thread pool through one shared client, while the calling flow polls
 * until the task is done. Send starts SendInBackground, which has ToMessage build the message and
 * then reads the whole answer as text. A failure while building, sending or reading becomes a
 * ConnectionError response, so the flow gets a result and not an exception.
 */
using Engine.Flows;

namespace Engine.Net;

/// <summary>Sends requests over the network.</summary>
public sealed class NetworkHttp : Http
{
    /// <summary>
    /// 64 MiB, or 67,108,864 bytes; a larger answer makes the client throw, which ends as a
    /// ConnectionError.
    /// </summary>
    private const int LargestAnswer = 64 << 20;

    /// <summary>
    /// No limit here, since the client's own default of 100 seconds would also cut off requests
    /// whose TimeoutSeconds is 0.
    /// </summary>
    private readonly HttpClient _client = new()
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LargestAnswer,
    };

    /// <inheritdoc/>
    public override async Flow<HttpResponse> Send(HttpRequest request, CancellationToken token = default)
    {
        var sending = Task.Run(() => SendInBackground(request, token), CancellationToken.None);
        await Flow.WaitUntil(() => sending.IsCompleted, token);
        return sending.GetAwaiter().GetResult();
    }

    private async Task<HttpResponse> SendInBackground(HttpRequest request, CancellationToken token)
    {
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(token);
        if (request.TimeoutSeconds > 0)
        {
            ending.CancelAfter(TimeSpan.FromSeconds(request.TimeoutSeconds));
        }

        try
        {
            using var message = ToMessage(request);
            using var answer = await _client.SendAsync(message, ending.Token);
            var text = await answer.Content.ReadAsStringAsync(ending.Token);
            var code = (int)answer.StatusCode;
            return code < 400
                ? new HttpResponse(request.Url, HttpResult.Success, code, text)
                : new HttpResponse(request.Url, HttpResult.ProtocolError, code, text, $"{code} {answer.ReasonPhrase}");
        }
        catch (Exception error)
        {
            var reason = error is OperationCanceledException ? "The request took too long." : error.Message;
            return new HttpResponse(request.Url, HttpResult.ConnectionError, Error: reason);
        }
    }

    private static HttpRequestMessage ToMessage(HttpRequest request)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), request.Url);
        // Content-Type belongs to the content and not to the message, so a request with that
        // header but no body gets an empty content to hold it.
        if (request.Body is not null || request.Headers.ContainsKey("Content-Type"))
        {
            message.Content = new ByteArrayContent(request.Body ?? []);
        }

        foreach (var (name, value) in request.Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
            {
                message.Content?.Headers.TryAddWithoutValidation(name, value);
            }
        }

        return message;
    }
}
