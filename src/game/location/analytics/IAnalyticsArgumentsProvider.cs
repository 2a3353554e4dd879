namespace Game.Location;

/// <summary>Adds what a feature knows to the reports about locations.</summary>
public interface IAnalyticsArgumentsProvider
{
    void Append(string eventType, OrderedDictionary<string, object?> parameters);
}
