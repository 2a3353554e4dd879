namespace Core.JsonCore;

/// <summary>
/// The name by which saved files know a class that is stored where only an interface or a base class is declared.
/// Give the class's full name of the day on which it is first saved, and never change it: the class may then move.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class SavedAsAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
