namespace Core.JsonCore.Converters;

/// <summary>A value that knows the key under which a dictionary holds it.</summary>
public interface IMappedListEntry
{
    string Key { get; }
}
