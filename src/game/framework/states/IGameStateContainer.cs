namespace Core.GameState;

/// <summary>A service that holds things of the present state, and lets them go when it exits.</summary>
public interface IGameStateContainer
{
    void Clear();
}
