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

    public Flow Start() => LocationManager.Get(Destination()) is CoreModel model
        ? StateManager.Enter<CoreState, LoadingTransition>(model)
        : StateManager.Enter<MetaState, LoadingTransition>();

    private string Destination()
    {
        var id = LocationManager.Location;
        if (string.IsNullOrEmpty(id))
        {
            return DEFAULT_LOCATION;
        }

        // A place can vanish from the game, or its name from a damaged file. The player must get in all the same.
        if (LocationManager.Configs.All(config => config.ID != id))
        {
            Log.Warning($"There is no place '{id}' to go on in; the game begins in '{DEFAULT_LOCATION}'");
            return DEFAULT_LOCATION;
        }

        return id;
    }
}
