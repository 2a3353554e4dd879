using Core.Items;
using Game.FlyItems;

namespace Game.UI.UIFlyManager;

/// <summary>Knows flights for special occasions.</summary>
public interface IFlySwarmResolver
{
    /// <summary>None if the transaction is no such occasion, or nothing is said for it.</summary>
    SwarmConfig? Resolve(TransactionContext context, IFlyItemConfigBase config);
}
