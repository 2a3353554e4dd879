using System.Diagnostics.CodeAnalysis;

namespace Core.Items;

/// <summary>An amount of one item. It never changes; what seems to change it gives a new one.</summary>
public interface IPack
{
    ItemReference Reference { get; }

    /// <summary>Whether giving it to somebody would change nothing.</summary>
    bool Empty { get; }

    /// <summary>Adds another pack of the same item, if the kinds go together.</summary>
    bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result);

    /// <summary>Reads "3 Energy" as three of the item Common/Items/Energy.</summary>
    static IPack Parse(string text) => ConsumablePack.Parse(text);
}
