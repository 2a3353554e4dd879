namespace Game.TamselECS;

/// <summary>What the end of a frame does to an entity that carries a marked component.</summary>
public enum CleanupMode
{
    /// <summary>Takes the component away.</summary>
    Component = 0,

    /// <summary>Deletes the whole entity.</summary>
    Entity = 1,
}

/// <summary>Marks components that last for one frame.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CleanupAttribute(CleanupMode mode = CleanupMode.Component) : Attribute
{
    public CleanupMode Mode { get; } = mode;
}
