using Core.GameState;

namespace Game.UI;

/// <summary>Shows a picture on the way to another island.</summary>
public sealed class JumpScreenTransition : GameStateTransition<JumpScreen>
{
    protected override string LoadingScreenAddress => JumpScreen.Address;
}
