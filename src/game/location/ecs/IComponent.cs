namespace Game.TamselECS;

/// <summary>A piece of data on an entity. An entity has at most one of each class.</summary>
public interface IComponent;

/// <summary>A component that could be saved.</summary>
public interface ISerializableComponent : IComponent;

public sealed class EntityName : IComponent
{
    public string Name { get; set; } = "";
}
