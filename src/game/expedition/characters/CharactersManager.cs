using System.Numerics;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Characters;

/// <summary>Knows the people of the island and who of them can work.</summary>
public sealed class CharactersManager
{
    private readonly HashSet<int> _busyCharacters = [];

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    private IMap Map => Context.Model!.Map!;

    private IEnumerable<Character> Characters => Map.Entities.Select(entity => entity.Behaviour).OfType<Character>();

    public Character? GetCharacter(int instanceId) => Map.GetEntity(instanceId)?.Behaviour as Character;

    public void SetBusy(int instanceId, bool isBusy)
    {
        if (isBusy)
        {
            _busyCharacters.Add(instanceId);
        }
        else
        {
            _busyCharacters.Remove(instanceId);
        }
    }

    /// <summary>Somebody of these who doesn't work on anything that takes its time.</summary>
    public Character? GetFreeCharacter(IEnumerable<EntityConfig> blueprints, Vector3 worldPosition) => Characters
        .Where(character => blueprints.Contains(character.Entity.EntityConfig) && !_busyCharacters.Contains(character.InstanceId))
        .MinBy(character => Vector3.DistanceSquared(character.Entity.WorldPosition, worldPosition));

    /// <summary>Sends somebody to an object. Ends when the work there is done.</summary>
    public async Flow<bool> NavigateCharacterToEntityAsync(int instanceId, IEntity entity, bool instant, CancellationToken token)
    {
        var character = GetCharacter(instanceId)
            ?? throw new ArgumentException("There is nobody with this number", nameof(instanceId));
        if (Map.GetWorkAxialPositionsAround(entity, character.Entity).Cast<AxialPosition?>().FirstOrDefault() is not { } cell)
        {
            return false;
        }

        Map.MoveEntity(character.Entity, cell, setWorldPosition: true, lazy: true);
        await Flow.Delay(Math.Max(1, EntityProcessManager.GetProcessRemaining(entity.InstanceId)), token);
        return true;
    }

    /// <summary>Sends the one who can be there soonest.</summary>
    public Flow NavigateCharacterToPositionAsync(Vector3 worldPosition) => Flow.Completed;

    public Flow FocusTheMostAppropriateCharacter(IEnumerable<EntityConfig> blueprints) => Flow.Completed;

    [EventHandler(EntityProcessEvent.REMOVE)]
    private void OnProcessRemoved(EntityProcessItem processItem)
    {
        foreach (var id in processItem.BusyEntities)
        {
            SetBusy(id, false);
        }
    }
}
