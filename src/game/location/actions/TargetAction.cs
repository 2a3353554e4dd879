using Engine.Ui;

namespace Game.Location.Actions;

/// <summary>Does something to one object or component. Where that is missing, the action ends as cancelled.</summary>
public abstract class TargetAction<T> : Action, ITargetAction
    where T : class
{
    /// <summary>For a thing of the map it needs no name: it is what is seen of the thing.</summary>
    public T? Target { get; init; }

    bool ITargetAction.HasTarget => Target is not null;

    bool ITargetAction.IsForCanvas => typeof(T) == typeof(RectTransform) || typeof(T).Namespace == typeof(Graphic).Namespace;

    protected override Flow OnExecute(Living context, CancellationToken token) =>
        (Target is null ? FindTargets(context) : [Target]) switch
        {
            [] or [Living { IsDestroyed: true } or Transform { IsDestroyed: true }] => Flow.FromCanceled(token),
            [var target] => OnExecute(target, token),
            var parts => Flow.WhenAll(parts.Select(part => OnExecute(part, token))),
        };

    protected virtual IReadOnlyList<T> FindTargets(Living context) => ActionRun.FindTargets<T>(context);

    protected abstract Flow OnExecute(T target, CancellationToken token);
}

internal interface ITargetAction
{
    bool HasTarget { get; }

    /// <summary>Whether nothing on the map could be its target.</summary>
    bool IsForCanvas { get; }
}
