/*
 * Lets quest rewards fly in their own way: a transaction that carries a QuestContextAddition gets
 * the QuestSwarmConfig of the item's fly config, and other transactions get null.
 */
using Core.Items;
using Game.FlyItems;
using Game.UI.UIFlyManager;

namespace Game.Quests.UI;

/// <summary>How an item flies that a quest gives.</summary>
public sealed class QuestSwarmConfig : ICustomSwarmConfig
{
    private readonly SwarmConfig _swarmConfig = null!;

    public SwarmConfig SwarmConfig => _swarmConfig;
}

public sealed class QuestSwarmResolver : IFlySwarmResolver
{
    public SwarmConfig? Resolve(TransactionContext context, IFlyItemConfigBase config) =>
        context.HasAddition<QuestContextAddition>() ? config.GetCustomSwarm<QuestSwarmConfig>() : null;
}
