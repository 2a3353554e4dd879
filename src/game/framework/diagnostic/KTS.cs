namespace Core.Analytics;

/// <summary>Where every part of the game reports what the player does.</summary>
public interface KTS
{
    bool Active { get; }

    /// <summary>Turns reporting on or off, also for later starts, and answers the new state.</summary>
    bool Switch();

    /// <summary>Reports a fact about the player.</summary>
    void SetProperty(string property, object? value);

    void SetProperties(OrderedDictionary<string, object?> properties);

    /// <summary>Adds a value to all later events.</summary>
    void SetParameter(string parameter, object? value);

    void SetParameters(OrderedDictionary<string, object?> parameters);

    /// <summary>Reports that something happened. Properties without a value are left out.</summary>
    void LogEvent(string @event, OrderedDictionary<string, object?>? properties = null);
}
