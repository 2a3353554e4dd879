using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Selection;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>How somebody moves while they walk, work or rest.</summary>
public sealed class AnimationBehaviour : Component
{
    public AnimationSwitch Action { get; init; } = new();

    public Flow Execute(Living context, AnimationType animationType, CancellationToken token = default) =>
        Action.Execute(context, animationType, token);
}

/// <summary>How an object looks while it is being worked on.</summary>
public sealed class ProcessReaction : Component
{
    public ProcessReactionSwitch Action { get; init; } = new();

    public Flow Execute(Living context, ProcessReactionType type) => Action.Execute(context, type);
}

/// <summary>How an object shows that it is selected.</summary>
public sealed class SelectionReaction : Component
{
    public SelectionSwitch Action { get; init; } = new();

    public Flow Execute(Living context, SelectionType selectionType, CancellationToken token = default) =>
        Action.Execute(context, selectionType, token);
}
