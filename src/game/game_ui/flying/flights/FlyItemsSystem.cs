using Core.Items;

namespace Game.FlyItems;

/// <summary>Offers every pack of a completed transaction to those who let items fly, until one takes it.</summary>
public sealed class FlyItemsSystem
{
    private readonly SortedList<int, IFlyItemSystem> _systems = [];

    /// <summary>Fails if another one has this priority.</summary>
    public void Register(IFlyItemSystem system) => _systems.Add(system.Priority, system);

    public void Unregister(IFlyItemSystem system) => _systems.Remove(system.Priority);

    [EventHandler(TransactionEvent.COMPLETE)]
    [EventHandler(TransactionEvent.SHOW)]
    public void OnTransaction(Transaction transaction)
    {
        foreach (var pack in transaction.Packs)
        {
            var order = 0;
            foreach (var system in _systems.Values)
            {
                if (system.Process(pack, transaction, ref order))
                {
                    break;
                }
            }
        }
    }
}
