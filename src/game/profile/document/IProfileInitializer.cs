namespace Core.PlayerProfile;

/// <summary>Fills a profile that was just made for a new player.</summary>
public interface IProfileInitializer
{
    void Initialize();
}
