namespace Engine.Injection;

/// <summary>A service with something to do once, when all eager services of its container are made.</summary>
public interface IInitialize
{
    /// <summary>The one call.</summary>
    void Initialize();
}

/// <summary>A service that works in every frame, before the components' updates.</summary>
public interface ITick
{
    /// <summary>One frame of work.</summary>
    void Tick();
}

/// <summary>A service that works in every frame after everything has moved, before the components' late updates.</summary>
public interface ILateTick
{
    /// <summary>One frame of work.</summary>
    void LateTick();
}

/// <summary>A service with something to do after all others of its container are disposed.</summary>
public interface ILateDispose
{
    /// <summary>The last call that the service gets.</summary>
    void LateDispose();
}
