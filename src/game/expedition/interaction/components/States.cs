using Game.Expedition.Entities;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Its price is given piece by piece.</summary>
public sealed class ComplexInteraction : IComponent;

/// <summary>Time is running on it.</summary>
public sealed class InProcess : IComponent;

/// <summary>It is on its way out: nothing more can begin on it.</summary>
public sealed class Busy : IComponent;

/// <summary>Somebody is on the way to it. Without a source they were there before the location was entered.</summary>
public sealed class WaitCharacter(int instanceId, FlowSource? completionSource = null) : IComponent
{
    public int InstanceId { get; } = instanceId;

    public FlowSource? CompletionSource { get; } = completionSource;
}

/// <summary>What it gives waits until its last animation is over.</summary>
public sealed class Animation(FlowSource? completionSource) : IComponent
{
    public FlowSource? CompletionSource { get; } = completionSource;
}

/// <summary>What will take its place.</summary>
/// <param name="entityRecord">The new object.</param>
/// <param name="completionSource">Ends when it stands there.</param>
/// <param name="replaced">The record of the old one, if designers didn't put it there.</param>
public sealed class InstantiateEntityRecord(EntityRecord entityRecord, FlowSource completionSource, EntityRecord? replaced) : IComponent
{
    public EntityRecord EntityRecord { get; } = entityRecord;

    public FlowSource CompletionSource { get; } = completionSource;

    public EntityRecord? Replaced { get; } = replaced;
}

/// <summary>When it has rested enough, in Unix seconds.</summary>
public sealed class CurrentCooldown(long timestamp) : IComponent
{
    public long Timestamp { get; } = timestamp;
}
