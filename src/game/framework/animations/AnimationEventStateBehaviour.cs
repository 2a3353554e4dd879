using Engine.Motion;

namespace Core.Common.Animations;

/// <summary>Makes an animator's state report a named event to the object that it animates.</summary>
public abstract class AnimationEventStateBehaviour(string eventName) : StateBehaviour
{
    public string EventName { get; } = eventName;
}
