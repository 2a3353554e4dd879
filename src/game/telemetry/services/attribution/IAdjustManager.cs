namespace Adjust;

/// <summary>An outside service that knows which advertisement brought a player.</summary>
public interface IAdjustManager
{
    void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null);
}
