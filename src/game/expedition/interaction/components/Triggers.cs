using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Something that happens to the map by the way.</summary>
public interface IEntityAction
{
    Flow Execute(Entity entity, World world, IExpeditionContext context);
}

public interface ITriggerComponent : IComponent
{
    IReadOnlyList<IEntityAction> Actions { get; }
}

/// <summary>Acts when the object has been paid for.</summary>
public sealed class InteractionTrigger : ITriggerComponent
{
    private readonly List<IEntityAction> _actions = [];

    public IReadOnlyList<IEntityAction> Actions => _actions;
}

/// <summary>Acts when the work on the object is done.</summary>
public sealed class ProcessFinishedTrigger : ITriggerComponent
{
    private readonly List<IEntityAction> _actions = [];

    public IReadOnlyList<IEntityAction> Actions => _actions;
}
