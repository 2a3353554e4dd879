/*
 * Appends escaped query parameters to an address and returns the result as a new Uri.
 */
namespace Core.Common.Server;

public static class RequestExtensions
{
    /// <summary>The address with more parameters after those it has.</summary>
    public static Uri Query(this Uri uri, IEnumerable<KeyValuePair<string, string>> parameters)
    {
        var added = parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}");
        // Cuts the leading '?', so "?a=1" with b=2 becomes "a=1&b=2"; an empty query adds no stray
        // '&'.
        string[] old = uri.Query.Length > 1 ? [uri.Query[1..]] : [];
        return new UriBuilder(uri) { Query = string.Join('&', old.Concat(added)) }.Uri;
    }

    public static Uri Query(this Uri uri, string name, string value) => uri.Query([KeyValuePair.Create(name, value)]);
}
