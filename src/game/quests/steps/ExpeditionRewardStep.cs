/*
 * Holds the reward settings of a quest step and a model that wraps the rewards in a transaction,
 * of which it gives out only the payload.
 */
using Core.Common.Components;
using Core.Items;
using Engine.Drawing;
using Game.Items;

namespace Game.Quests;

public sealed class ExpeditionRewardStepConfig : QuestStepConfig
{
    /// <summary>
    /// Starts as an empty list, so a step without rewards still has one to hand to the transaction.
    /// </summary>
    private readonly List<IPack> _rewards = [];
    private readonly AssetReference<Picture>? _icon;
    private readonly bool _highlightHome;
    private readonly string _destinationLocation = "";

    public IReadOnlyList<IPack> Rewards => _rewards;

    public AssetReference<Picture>? Icon => _icon;

    public bool HighlightHome => _highlightHome;

    public string DestinationLocation => _destinationLocation;

    public override Type ModelType => typeof(ExpeditionRewardStepModel);
}

/// <summary>Only reports what an expedition was worth: the window at its end pays.</summary>
public sealed class ExpeditionRewardStepModel(ExpeditionRewardStepConfig config, QuestStepRecord record)
    : QuestStepModel<ExpeditionRewardStepConfig, QuestStepRecord>(config, record), IQuestPayload
{
    /// <summary>
    /// Made once with the model, so each reading of Payload speaks of the same transaction.
    /// </summary>
    private readonly Transaction _transaction =
        new(config.Rewards, TransactionSource.EXPIDITION_COMPLETE, new AnchorContext().AddPacks(config.Rewards));

    public string Payload => _transaction.Payload;
}
