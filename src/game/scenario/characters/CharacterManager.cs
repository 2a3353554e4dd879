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
        var states = _data.TryGetValue(id, out var known) ? Enumerable.Reverse(known).SelectMany(config => config.States).ToList() : [];
        if (states.Find(candidate => candidate.Key == state) is { } found)
        {
            return found.Asset;
        }

        if (states.FindLast(candidate => candidate.Key == BaseState) is { } usual)
        {
            Log.Warning($"[CharacterManager] Character state not found {id}[{state}]! Fallback to base state");
            return usual.Asset;
        }

        Log.Warning($"[CharacterManager] Character not found {id}[{state}]! Fallback to Unknown character");
        return Database.Characters[0].States[0].Asset;
    }
}
