using Engine.Net;

namespace Core.Common.Server;

/// <summary>
/// A request to one of the game's own servers. The setters chain; <see cref="Execute"/> sends it, at most three times
/// in all unless told otherwise, and moves on to the next mirror of the domain after each failure.
/// </summary>
public sealed class Request(Uri uri)
{
    private static readonly Dictionary<string, DomainSet> MIRRORS = new(StringComparer.OrdinalIgnoreCase);

    private readonly DomainSet? _domains = MIRRORS.GetValueOrDefault(uri.Host);
    private readonly Uri _uri = uri;
    private string _method = "GET";
    private string _contentType = "text/plain";
    private IDictionary<string, string> _headers = new Dictionary<string, string>();
    private IDictionary<string, string> _parameters = new SortedDictionary<string, string>(StringComparer.Ordinal);
    private string? _data;
    private int _reattempts = 3;
    private int _attempt;
    private int _timeout;

    public Request(string url)
        : this(new Uri(url))
    {
    }

    /// <summary>
    /// Names the hosts that serve the same as a domain. Without any, requests go to the domain itself.
    /// </summary>
    public static void Setup(string domain, IReadOnlyList<string> mirrors)
    {
        MIRRORS.Remove(domain);
        if (mirrors.Count > 0)
        {
            MIRRORS.Add(domain, new DomainSet(mirrors));
        }
    }

    public Request Method(string method) => With(() => _method = method);

    public Request Header(string name, string value) => With(() => _headers[name] = value);

    public Request Headers(IDictionary<string, string> headers) => With(() => _headers = headers);

    /// <summary>Adds a query parameter, or a form field of a POST. They are sent sorted by name.</summary>
    public Request Parameter(string name, string value) => With(() => _parameters[name] = value);

    /// <summary>Replaces all parameters; they are sent in the order of the given ones.</summary>
    public Request Parameters(IDictionary<string, string> parameters) => With(() => _parameters = parameters);

    /// <summary>The body of a POST without parameters.</summary>
    public Request Data(string data) => With(() => _data = data);

    public Request ContentType(string contentType) => With(() => _contentType = contentType);

    public Request Reattempts(int count) => With(() => _reattempts = count);

    public Request Timeout(int seconds) => With(() => _timeout = seconds);

    /// <summary>Adds a parameter by which a server of ours tells damaged requests from whole ones.</summary>
    public Request Sign()
    {
        var digit = Rng.Range(0, 10);
        var digest = Hash.Compute($"{digit}{string.Concat(_parameters.Values)}{_data}");
        return Parameter("s", $"{digit}{digest[8..12]}");
    }

    /// <summary>Sends the request. A failed send is an answer too, never an exception.</summary>
    public async Flow<HttpResponse> Execute()
    {
        while (true)
        {
            _attempt++;
            var response = await Http.Current.Send(Build());
            if (response is { Result: HttpResult.Success, Error: "" })
            {
                return response;
            }

            _domains?.Next();
            if (_attempt >= _reattempts)
            {
                return response;
            }
        }
    }

    private HttpRequest Build()
    {
        var url = _domains is null ? _uri : new UriBuilder(_uri) { Host = _domains.Get() }.Uri;
        var isGet = _method == "GET";
        var request = new HttpRequest(isGet ? url.Query(_parameters) : url) { Method = _method, TimeoutSeconds = _timeout };
        foreach (var (name, value) in _headers)
        {
            request.Headers[name] = value;
        }

        if (isGet)
        {
            request.Headers["Content-Type"] = _contentType;
        }
        else if (_method == "POST" && _parameters.Count > 0)
        {
            request.SetForm(_parameters);
        }
        else if (_method == "POST" && !string.IsNullOrEmpty(_data))
        {
            request.SetText(_data, _contentType);
        }

        return request;
    }

    private Request With(Action change)
    {
        change();
        return this;
    }
}
