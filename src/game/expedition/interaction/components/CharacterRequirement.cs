using Game.Expedition.Blueprints;
using Game.TamselECS;

namespace Game.Expedition.Features.Characters;

/// <summary>Who can do the work. Without it nobody has to come.</summary>
public sealed class CharacterRequirement : IComponent
{
    public IReadOnlyList<EntityConfig> Characters { get; init; } = [];
}

/// <summary>Who was chosen for the work.</summary>
[Cleanup]
public sealed class CharacterLink(int instanceId) : IComponent
{
    public int InstanceId { get; } = instanceId;
}
