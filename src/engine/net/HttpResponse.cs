namespace Engine.Net;

/// <summary>How a request ended.</summary>
public enum HttpResult
{
    /// <summary>The server did what it was asked.</summary>
    Success,

    /// <summary>No answer: no network, no such server, or too late.</summary>
    ConnectionError,

    /// <summary>The server answered with an error code.</summary>
    ProtocolError,
}

/// <summary>What became of a request: the server's answer, or why there is none.</summary>
public sealed record HttpResponse(Uri Url, HttpResult Result, int Code = 0, string Text = "", string Error = "");
