using Core.GameState;
using Game.Core;
using Game.Location;
using Game.Meta;
using Game.UI.Transition;

namespace Game;

/// <summary>Chooses the first place to play in: the one that the player was headed for.</summary>
public sealed class GameStarter
{
    public const string DEFAULT_LOCATION = "P_001PE";

    [Inject]
    private IGameStateManager StateManager { get; set; } = null!;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    public Flow Start()
    {
        var id = LocationManager.Location;
        var model = LocationManager.Get(string.IsNullOrEmpty(id) ? DEFAULT_LOCATION : id);
        return model is CoreModel
            ? StateManager.Enter<CoreState, LoadingTransition>(model)
            : StateManager.Enter<MetaState, LoadingTransition>();
    }
}
