namespace Core.GameState;

/// <summary>A screen that covers a change of state.</summary>
public interface IGameStateTransition
{
    Flow Show();

    Flow Hide();
}
