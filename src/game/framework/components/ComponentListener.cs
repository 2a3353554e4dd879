namespace Core.Common.Components;

/// <summary>A component that hears events as long as it exists, also while it is switched off.</summary>
public abstract class ComponentListener : Component, IEventListener
{
    public bool IsListenerActive => !IsListenerKilled;

    public bool IsListenerKilled => IsDestroyed || SceneObject.IsDestroyed;
}
