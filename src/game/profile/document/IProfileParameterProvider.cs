namespace Core.PlayerProfile;

/// <summary>A record that describes the player by names and texts.</summary>
public interface IProfileParameterProvider
{
    IEnumerable<KeyValuePair<string, string>> Parameters { get; }
}
