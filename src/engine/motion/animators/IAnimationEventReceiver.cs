namespace Engine.Motion;

/// <summary>Hears the named events of the <see cref="Animator"/> on the same object.</summary>
public interface IAnimationEventReceiver
{
    /// <summary>The animation has come to the point that carries this name.</summary>
    void OnEvent(string name);
}
