using System.Numerics;
using Core.Common.Scopes;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.Jobs;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Navigation;
using Game.Location.CameraControl;

namespace Game.Expedition.Characters;

/// <summary>
/// Knows the people of the island and decides who does what. Those who work on something that takes its time can't be
/// asked at all; those who still have something else to do are asked last.
/// </summary>
public sealed partial class CharactersManager : IEventListener, IDisposable
{
    // In the order in which they came.
    private readonly Dictionary<int, Character> _characters = [];
    private readonly Dictionary<EntityConfig, Character> _charactersByBlueprints = [];
    private readonly HashSet<int> _busyCharacters = [];
    private Character? _lastUsed;
    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    /// <summary>Who was sent somewhere last; at first, the first one.</summary>
    public Character? LastUsed => _lastUsed ?? _characters.Values.FirstOrDefault();

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private JobFactory JobFactory { get; set; } = null!;

    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    /// <summary>Meets all who live here, and takes those back to their work who were at it when the player left.</summary>
    public void Initialize()
    {
        var map = Context.Model!.Map!;
        _characters.Clear();
        _charactersByBlueprints.Clear();
        foreach (var character in map.Entities.Select(entity => entity.Behaviour).OfType<Character>())
        {
            Add(character);
        }

        foreach (var (id, process) in EntityProcessManager.Processes)
        {
            foreach (var worker in process.BusyEntities.Where(_characters.ContainsKey))
            {
                SetBusy(worker, isBusy: true);
                if (map.GetEntity(id) is { } entity)
                {
                    NavigateCharacterToEntityAsync(worker, entity, instant: true).SafeForget();
                }
            }
        }
    }

    public void Dispose() => _disposed = true;

    public Character? GetCharacter(int instanceId) => _characters.GetValueOrDefault(instanceId);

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

    public bool IsBusy(Character character) => _busyCharacters.Contains(character.InstanceId);

    /// <summary>All who are seen and don't work on anything that takes its time.</summary>
    public IEnumerable<INavigateJobRunner> GetJobRunners()
    {
        using var scope = ListScope<Character>.Create(out var free);
        free.AddRange(_characters.Values.Where(character => !character.IsUnderFog && !IsBusy(character)));
        foreach (var character in free)
        {
            yield return character;
        }
    }

    /// <summary>Adds these to a list, those first who have time, and the nearest first among them.</summary>
    public List<INavigateJobRunner> GetJobRunners(List<INavigateJobRunner> runners, Vector3 worldPosition)
    {
        runners.AddRange(GetJobRunners().SortByBusy().SortByDistance(worldPosition));
        return runners;
    }

    /// <summary>The same for some of them.</summary>
    public void GetJobRunners(HashSet<INavigateJobRunner> possible, List<INavigateJobRunner> runners, Vector3 worldPosition) =>
        runners.AddRange(GetJobRunners().Where(possible.Contains).SortByBusy().SortByDistance(worldPosition));

    /// <summary>The best one of these for work at a place. Null when all are at something that takes its time.</summary>
    public Character? GetFreeCharacter(IEnumerable<EntityConfig> blueprints, Vector3 worldPosition)
    {
        using var possibleScope = HashSetScope<INavigateJobRunner>.Create(out var possible);
        possible.UnionWith(Find(blueprints));
        using var scope = ListScope<INavigateJobRunner>.Create(out var runners);
        GetJobRunners(possible, runners, worldPosition);
        return (Character?)(runners.Find(runner => !runner.IsBusy && ((Character)runner).IsPreferred) ?? runners.FirstOrDefault());
    }

    /// <summary>Shows the player one of these: the first, unless something takes its time on them.</summary>
    public Flow FocusTheMostAppropriateCharacter(IEnumerable<EntityConfig> blueprints) =>
        Find(blueprints).MinBy(character => EntityProcessManager.GetProcessRemaining(character.InstanceId)) is { } character
            ? CameraController.ScrollToAsync(character.Entity.WorldPosition, duration: 0.5f)
            : Flow.Completed;

    private IEnumerable<Character> Find(IEnumerable<EntityConfig> blueprints) =>
        blueprints.Select(blueprint => _charactersByBlueprints.GetValueOrDefault(blueprint)).OfType<Character>();

    private void Add(Character character)
    {
        _characters.Add(character.InstanceId, character);
        _charactersByBlueprints.Add(character.Entity.EntityConfig, character);
    }

    [EventHandler(EntityEvent.CREATED)]
    private void OnEntityCreated(IEntity entity)
    {
        if (entity.Behaviour is Character character)
        {
            Add(character);
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnEntityDestroyed(IEntity entity)
    {
        foreach (var worker in _characters.Values)
        {
            worker.CancelJobs(entity);
        }

        if (_characters.Remove(entity.InstanceId, out var character))
        {
            _charactersByBlueprints.Remove(entity.EntityConfig);
            _busyCharacters.Remove(entity.InstanceId);
            _lastUsed = _lastUsed == character ? null : _lastUsed;
        }
    }

    [EventHandler(EntityProcessEvent.ADD)]
    private void OnProcessAdd(EntityProcessItem processItem) => SetBusy(processItem, isBusy: true);

    [EventHandler(EntityProcessEvent.REMOVE)]
    private void OnProcessRemoved(IEntity? entity, EntityProcessItem processItem)
    {
        SetBusy(processItem, isBusy: false);
        if (entity is not null && (entity.EntityConfig.HasComponent<MultipleEntity>() || entity.EntityConfig.HasComponent<IsPermanent>()))
        {
            // What goes takes its time to leave, and then lets go of them. This stays.
            foreach (var id in processItem.BusyEntities)
            {
                GetCharacter(id)?.CancelJobs(entity);
            }
        }
    }

    private void SetBusy(EntityProcessItem processItem, bool isBusy)
    {
        foreach (var id in processItem.BusyEntities.Where(_characters.ContainsKey))
        {
            SetBusy(id, isBusy);
        }
    }
}
