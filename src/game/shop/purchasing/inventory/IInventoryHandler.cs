using Core.Purchasing.Runtime;

namespace Core.Purchasing.Inventory;

/// <summary>A feature that wants to know of purchases which are delivered while nobody waits for them.</summary>
public interface IInventoryHandler
{
    /// <summary>The highest one is asked first.</summary>
    int Priority { get; }

    /// <summary>True ends the search for somebody who cares.</summary>
    bool Handle(Purchase purchase);
}
