using Engine.Flows;
using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// Lets flows wait for the named events of the <see cref="Animator"/> on the same object. Every wait ends: with the
/// event, with the next command for the same event, when the animator is switched off, or when the event can't come.
/// </summary>
public class AnimatorWaiter : Component, IUpdate, IAnimationEventReceiver
{
    private readonly Dictionary<string, (FlowSource Source, bool IsCommanded)> _completionSources = [];
    private readonly HashSet<string> _reported = [];

    /// <summary>The animator whose events are awaited.</summary>
    protected Animator? Animator => SceneObject.Get<Animator>();

    /// <summary>Waits for an event that something else brings about. A cancelled token ends only this wait.</summary>
    public Flow WaitEvent(string eventName, CancellationToken token = default)
    {
        if (!_completionSources.TryGetValue(eventName, out var wait))
        {
            wait = (new FlowSource(), IsCommanded: false);
            _completionSources.Add(eventName, wait);
        }

        return wait.Source.Flow.AttachToken(token);
    }

    /// <summary>Ends the wait for an event.</summary>
    public void OnEvent(string name)
    {
        if (_completionSources.Remove(name, out var wait))
        {
            wait.Source.TrySetResult();
        }
    }

    /// <summary>Ends all waits.</summary>
    public void Complete()
    {
        foreach (var name in _completionSources.Keys.ToArray())
        {
            OnEvent(name);
        }
    }

    /// <inheritdoc/>
    public void Update()
    {
        if (_completionSources.Count == 0)
        {
            return;
        }

        if (Animator is not { IsActiveAndEnabled: true, HasStates: true } animator)
        {
            Complete();
            return;
        }

        while (FindHopeless(animator) is { } name)
        {
            if (_reported.Add(name))
            {
                Log.Warning($"{SceneObject.Name} never raises the awaited animation event '{name}'.");
            }

            OnEvent(name);
        }
    }

    /// <summary>
    /// Gives the animator a command and waits for the event that it leads to. An animator that is switched off gets no
    /// command, and nobody waits for it.
    /// </summary>
    protected Flow Command(Action<Animator> command, string eventName, CancellationToken token)
    {
        if (Animator is not { IsActiveAndEnabled: true } animator)
        {
            return Flow.Completed;
        }

        var source = new FlowSource();
        _completionSources.Remove(eventName, out var replaced);
        _completionSources.Add(eventName, (source, IsCommanded: true));
        replaced.Source?.TrySetResult();

        // Whoever has waited until now may have given the next command already.
        if (!source.Flow.IsCompleted)
        {
            command(animator);
        }

        return source.Flow.AttachToken(token);
    }

    /// <inheritdoc/>
    protected override void OnDisable() => Complete();

    private string? FindHopeless(Animator animator)
    {
        foreach (var (name, wait) in _completionSources)
        {
            if (!(wait.IsCommanded ? animator.WillRaise(name) : animator.Knows(name)))
            {
                return name;
            }
        }

        return null;
    }
}
