namespace Game.Expedition.Entities.Behaviours;

/// <summary>What an object of the map does.</summary>
public interface IEntityBehaviour
{
    bool Started { get; }

    int InstanceId { get; }

    IEntity Entity { get; }

    /// <summary>Whether it is there to be seen.</summary>
    bool Active { get; }

    Flow InitializeAsync(CancellationToken token = default);

    Flow ReleaseAsync(CancellationToken token = default);

    Flow StartAsync(CancellationToken token = default);

    Flow StopAsync(CancellationToken token = default);

    bool IsPossibleToSelect(IExpeditionContext context);
}

/// <summary>A behaviour that answers taps.</summary>
public interface ITapHandler
{
    /// <param name="userInput">Whether it was the player who tapped.</param>
    void Execute(bool userInput);
}

/// <summary>Something to which a marker at the edge of the screen can point.</summary>
public interface IDirectionMarkerTarget
{
    bool IsInCamera { get; }
}

/// <summary>Says which of the pictures that a view has for its states is seen.</summary>
public interface IHasStates
{
    IReadOnlyList<string> States { get; }
}

/// <summary>A further component of a map object that wants to be injected with it.</summary>
public interface IEntitySubBehaviour;
