using Engine.Drawing;

namespace Game.Characters;

/// <summary>Knows the portrait of everybody in every mood.</summary>
public sealed class CharacterManager : IInitialize
{
    private const string BaseState = "base";

    private readonly Dictionary<string, List<CharacterConfig>> _data = [];

    [Inject]
    private CharacterDatabase Database { get; set; } = null!;

    public void Initialize()
    {
        Log.Info("[CharacterManager] Initialize with local database");
        Register(Database);
    }

    public void Register(CharacterDatabase? database)
    {
        foreach (var config in database?.Characters ?? [])
        {
            Register(config);
        }
    }

    /// <summary>Adds somebody, or more moods of somebody who is known: of two equal ones the later counts.</summary>
    public void Register(CharacterConfig? config)
    {
        if (config is null)
        {
            return;
        }

        Log.Info($"[CharacterManager] Register {config.ID} ({string.Join(',', config.States.Select(state => state.Key))})");
        if (!_data.TryGetValue(config.ID, out var known))
        {
            _data.Add(config.ID, [config]);
        }
        else if (known.Contains(config))
        {
            Log.Warning($"[CharacterManager] Register {config.ID} - already registered.");
        }
        else
        {
            known.Add(config);
        }
    }

    /// <summary>The portrait; if there is none for this mood the usual one, and for a stranger that of the first of all.</summary>
    public Picture Get(string id, string state)
    {
        if (Find(id, state) is { } portrait)
        {
            return portrait;
        }

        if (StatesOf(id).LastOrDefault(candidate => candidate.Key == BaseState) is { } usual)
        {
            Log.Warning($"[CharacterManager] Character state not found {id}[{state}]! Fallback to base state");
            return usual.Asset;
        }

        Log.Warning($"[CharacterManager] Character not found {id}[{state}]! Fallback to Unknown character");
        return Database.Characters[0].States[0].Asset;
    }

    /// <summary>The portrait that somebody has for just this mood.</summary>
    public Picture? Find(string id, string state) => StatesOf(id).FirstOrDefault(candidate => candidate.Key == state)?.Asset;

    private IEnumerable<CharacterState> StatesOf(string id) =>
        _data.TryGetValue(id, out var known) ? Enumerable.Reverse(known).SelectMany(config => config.States) : [];
}
