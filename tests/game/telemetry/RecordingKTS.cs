/*
 * Keeps reports in memory for tests to read: events become lines of text through Describe and
 * parameters are stored by name, while properties are dropped.
 */
using Core.Analytics;

/// <summary>Writes down what is reported.</summary>
public sealed class RecordingKTS : KTS
{
    public List<string> Lines { get; } = [];

    /// <summary>What goes along with all reports.</summary>
    public Dictionary<string, object?> Parameters { get; } = [];

    public bool Active => true;

    /// <summary>
    /// Puts a space before each pair, so a=1 and b=2 give " a=1 b=2" and null gives an empty text.
    /// </summary>
    public static string Describe(OrderedDictionary<string, object?>? properties) =>
        string.Concat((properties ?? []).Select(property => $" {property.Key}={property.Value}"));

    public bool Switch() => true;

    public void SetProperty(string property, object? value)
    {
    }

    public void SetProperties(OrderedDictionary<string, object?> properties)
    {
    }

    /// <summary>
    /// A later value replaces the earlier one.
    /// </summary>
    public void SetParameter(string parameter, object? value) => Parameters[parameter] = value;

    public void SetParameters(OrderedDictionary<string, object?> parameters)
    {
    }

    public void LogEvent(string @event, OrderedDictionary<string, object?>? properties = null) =>
        Lines.Add(@event + Describe(properties));
}
