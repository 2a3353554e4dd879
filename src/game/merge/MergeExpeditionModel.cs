using Game.Expedition;
using Game.Location;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>A location with a merge board.</summary>
public interface IMergeExpeditionModel : IExpeditionModel, ILocationModel
{
    new MergeExpeditionRecord Record { get; }

    new MergeExpeditionConfig Config { get; }
}

public class MergeExpeditionModel<TConfig, TRecord>(TConfig config, TRecord record)
    : ExpeditionModel<TConfig, TRecord>(config, record), IMergeExpeditionModel
    where TConfig : MergeExpeditionConfig
    where TRecord : MergeExpeditionRecord
{
    MergeExpeditionRecord IMergeExpeditionModel.Record => Record;

    MergeExpeditionConfig IMergeExpeditionModel.Config => Config;
}
