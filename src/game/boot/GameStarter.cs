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

    /// <summary>Where the player was headed. A place can vanish from the game, or its name from a damaged file.</summary>
    public string Destination =>
        LocationManager.Location is { } id && LocationManager.Configs.Any(config => config.ID == id) ? id : DEFAULT_LOCATION;

    public Flow Start()
    {
        if (LocationManager.Location is { Length: > 0 } id && id != Destination)
        {
            Log.Warning($"There is no place '{id}' to go on in; the game begins in '{Destination}'");
        }

        return Enter(Destination);
    }

    public Flow Enter(string location) => LocationManager.Get(location) is CoreModel model
        ? StateManager.Enter<CoreState, LoadingTransition>(model)
        : StateManager.Enter<MetaState, LoadingTransition>();
}
