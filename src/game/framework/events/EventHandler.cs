using System.Runtime.CompilerServices;

namespace Core.Events;

/// <summary>One subscription: an object, and the method of it that handles an event.</summary>
public readonly struct EventHandler(object target, HandleMethodInfo method) : IEquatable<EventHandler>
{
    public object Target { get; } = target;

    public HandleMethodInfo Method { get; } = method;

    /// <summary>Whether nobody should call the object any more.</summary>
    public bool IsGone => Target is Living { IsDestroyed: true } or IEventListener { IsListenerKilled: true };

    public bool IsActive => Target is not IEventListener { IsListenerActive: false };

    public bool Equals(EventHandler other) => ReferenceEquals(Target, other.Target) && Method == other.Method;

    public override bool Equals(object? obj) => obj is EventHandler other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(Target), Method);
}
