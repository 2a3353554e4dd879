namespace Core.Admin.Cheat;

/// <summary>A service with pages of its own in the developer menu.</summary>
public interface ICheatProvider
{
    IEnumerable<CheatList> Cheats { get; }
}
