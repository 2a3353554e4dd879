/*
 * Sends real requests through NetworkHttp to a small TCP server on the loopback address. A test
 * starts AnswerOnce without awaiting it, sends its request and lets Await run frames until the
 * flow is done. AnswerOnce leaves the raw request text in _received, where the test can look at
 * what went over the wire.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Net;

public sealed class NetworkHttpTests : LoopFixture, IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Url reads back once the server has started.
    /// </summary>
    private readonly TcpListener _server = new(IPAddress.Loopback, 0);
    private readonly NetworkHttp _http = new();
    private string _received = "";

    public NetworkHttpTests()
    {
        // Where others are reached through a proxy, that one knows nothing of this server.
        HttpClient.DefaultProxy = new WebProxy();
        _server.Start();
    }

    private Uri Url => new($"http://127.0.0.1:{((IPEndPoint)_server.LocalEndpoint).Port}/events?x=1");

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData("200 OK", HttpResult.Success, 200, "")]
    [InlineData("404 Not Found", HttpResult.ProtocolError, 404, "404 Not Found")]
    [InlineData("503 Busy", HttpResult.ProtocolError, 503, "503 Busy")]
    public void The_answer_comes_back_with_its_code_and_text(string status, HttpResult result, int code, string error)
    {
        _ = AnswerOnce(status, "grüße");

        var answer = Await(_http.Send(new HttpRequest(Url)));

        // The text is expected for error codes too, and the error repeats the status line without
        // the protocol version.
        Assert.Equal(new HttpResponse(Url, result, code, "grüße", error), answer);
    }

    [Fact]
    public void A_form_is_escaped_and_keeps_its_order_and_a_get_may_name_a_content_type()
    {
        _ = AnswerOnce("200 OK", "");
        var form = new HttpRequest(Url) { Method = "POST", Headers = { ["X-Mark"] = "7" } };
        form.SetForm([new("b", "1&2"), new("a", "é =")]);
        Await(_http.Send(form));

        Assert.StartsWith("POST /events?x=1 HTTP/1.1", _received);
        Assert.Contains("X-Mark: 7", _received);
        Assert.Contains("Content-Type: application/x-www-form-urlencoded", _received);
        // The & inside a value becomes %26, so the only plain one separates the two fields; é
        // becomes its two UTF-8 bytes and a space %20, not a plus sign.
        Assert.EndsWith("b=1%262&a=%C3%A9%20%3D", _received);

        _ = AnswerOnce("200 OK", "");
        Await(_http.Send(new HttpRequest(Url) { Headers = { ["Content-Type"] = "text/plain" } }));
        Assert.Contains("Content-Type: text/plain", _received);
    }

    [Fact]
    public void Silence_and_a_missing_server_are_answers_not_exceptions()
    {
        // The server listens but nobody accepts or answers, so the one-second limit has to end the
        // request.
        var late = Await(_http.Send(new HttpRequest(Url) { TimeoutSeconds = 1 }));
        Assert.Equal(HttpResult.ConnectionError, late.Result);

        // Taken before Stop, because a stopped listener no longer knows the port it was given.
        var url = Url;
        _server.Stop();
        var missing = Await(_http.Send(new HttpRequest(url)));
        Assert.Equal(HttpResult.ConnectionError, missing.Result);
        Assert.NotEmpty(missing.Error);

        Assert.Equal(HttpResult.ConnectionError, Await(_http.Send(new HttpRequest(new Uri("nonsense:x")))).Result);
    }

    /// <summary>
    /// Serves a single connection. The request is stored in full before the answer is written, so a
    /// test that has its answer can read _received. Closing the connection makes the next request
    /// open a new one for the next call.
    /// </summary>
    private async Task AnswerOnce(string status, string text)
    {
        using var client = await _server.AcceptTcpClientAsync();
        var stream = client.GetStream();
        var buffer = new byte[4096];
        _received = "";
        while (!IsWhole(_received))
        {
            _received += Encoding.UTF8.GetString(buffer, 0, await stream.ReadAsync(buffer));
        }

        // The length must count bytes: "grüße" has 5 letters but 7 bytes in UTF-8.
        var body = Encoding.UTF8.GetBytes(text);
        await stream.WriteAsync(Encoding.UTF8.GetBytes(
            $"HTTP/1.1 {status}\r\nContent-Type: text/plain; charset=utf-8\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
        await stream.WriteAsync(body);
    }

    /// <summary>
    /// A request may arrive in pieces, so it is whole only when the blank line is there and the
    /// body has its announced length. The form above announces 22; without that header 0 is enough.
    /// Characters are compared with bytes, which agree for an escaped form.
    /// </summary>
    private static bool IsWhole(string request)
    {
        var parts = request.Split("\r\n\r\n", 2);
        var length = parts[0].Split("Content-Length: ") is [_, var rest] ? int.Parse(rest.Split("\r\n")[0]) : 0;
        return parts.Length == 2 && parts[1].Length >= length;
    }

    private HttpResponse Await(Flow<HttpResponse> flow)
    {
        // The sleep gives the network real time and the frame lets the loop handle what came in;
        // the bound of 5000 rounds keeps a lost answer from hanging the test here.
        for (var i = 0; i < 5000 && !flow.IsCompleted; i++)
        {
            Thread.Sleep(1);
            Frames(1);
        }

        return flow.Result;
    }
}
