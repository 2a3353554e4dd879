using System.Text;

namespace Engine.Net;

/// <summary>One request to a server. <see cref="Http.Send"/> sends it.</summary>
public sealed class HttpRequest(Uri url)
{
    /// <summary>Where it goes.</summary>
    public Uri Url { get; } = url;

    /// <summary>GET, POST, …</summary>
    public string Method { get; init; } = "GET";

    /// <summary>Header fields by name; "Content-Type" among them.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What it carries, if anything.</summary>
    public byte[]? Body { get; private set; }

    /// <summary>Seconds after which it counts as failed; 0 for none.</summary>
    public int TimeoutSeconds { get; init; }

    /// <summary>Carries a text of this kind.</summary>
    public void SetText(string text, string contentType)
    {
        Body = Encoding.UTF8.GetBytes(text);
        Headers["Content-Type"] = contentType;
    }

    /// <summary>Carries the fields of a form, in their order.</summary>
    public void SetForm(IEnumerable<KeyValuePair<string, string>> fields) => SetText(
        string.Join('&', fields.Select(field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}")),
        "application/x-www-form-urlencoded");
}
