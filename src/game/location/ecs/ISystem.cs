namespace Game.TamselECS;

/// <summary>A step of the frame that works on the entities of its filter.</summary>
public interface ISystem : IDisposable
{
    void InitializeFilter(World world);
}

/// <summary>Runs once, in the first frame.</summary>
public interface IInitializeSystem : ISystem
{
    void Initialize(World world);
}

/// <summary>Runs in every frame.</summary>
public interface IUpdateSystem : ISystem
{
    void Execute(World world);
}

/// <summary>Runs in every frame over what has changed.</summary>
public interface IReactiveSystem : ISystem
{
    void Execute(World world);
}

/// <summary>Runs last in every frame.</summary>
public interface ICleanupSystem : ISystem
{
    void Cleanup(World world);
}

/// <summary>The way to the entities of a location for those who are no systems.</summary>
public interface IEcsController
{
    void Initialize();

    Entity GetEntity(int id);

    /// <summary>None for what has been used up, also while it is still seen.</summary>
    Entity? FindEntity(int id);

    Filter CreateFilter<T>()
        where T : class, IComponent;
}
