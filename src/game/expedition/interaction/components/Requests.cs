using Core.Items;
using Game.Expedition.Entities;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>The player has confirmed it on the tooltip.</summary>
[Cleanup]
public sealed class InteractionRequest : IComponent;

/// <summary>It can be charged now.</summary>
[Cleanup]
public sealed class InteractionReady : IComponent;

/// <summary>The player gives one piece of its price.</summary>
[Cleanup]
public sealed class InteractionItemReady(ItemReference item) : IComponent
{
    public ItemReference Item { get; } = item;
}

/// <summary>It is paid for, and happens now.</summary>
[Cleanup]
public sealed class InteractionVerified : IComponent;

/// <summary>It was refused.</summary>
[Cleanup]
public sealed class InteractionFailed : IComponent;

[Cleanup]
public sealed class LackOfResources(IPack lack) : IComponent
{
    public IPack Lack { get; } = lack;
}

[Cleanup]
public sealed class LackOfCharacters(bool isComplexInteraction) : IComponent
{
    public bool IsComplexInteraction { get; } = isComplexInteraction;
}

/// <summary>It goes without a show.</summary>
[Cleanup]
public sealed class NoAnimation : IComponent;

/// <summary>Its time has run out.</summary>
[Cleanup]
public sealed class ProcessFinished : IComponent;

/// <summary>The player has seen that its time has run out.</summary>
[Cleanup]
public sealed class ProcessFinishConfirmed : IComponent;

/// <summary>It was paid for before its time began.</summary>
[Cleanup]
public sealed class AfterProcess : IComponent;

/// <summary>It goes because another one does, and so after that.</summary>
[Cleanup]
public sealed class LeavesAfter(IEntity? first) : IComponent
{
    public IEntity? First { get; } = first;
}
