namespace Engine.Injection;

/// <summary>Told what a container and those below it inject, and when one of them ends.</summary>
public interface IInjectionObserver
{
    /// <summary>The object has all it asked for. Comes again each time the same object is injected again.</summary>
    void Injected(Container by, object target);

    /// <summary>All services of the container are disposed.</summary>
    void ScopeEnded(Container scope);
}
