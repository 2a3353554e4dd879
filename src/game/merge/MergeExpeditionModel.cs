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

    /// <summary>Lays the merge board out before its first use, and makes it ready for changes.</summary>
    void PrepareBoard()
    {
        var board = Record.MergeRecord;
        if (!board.IsReady)
        {
            board.CreateRecords(Config.MergeBoard.Create());
        }

        board.Initialize();
    }
}

public class MergeExpeditionModel<TConfig, TRecord>(TConfig config, TRecord record)
    : ExpeditionModel<TConfig, TRecord>(config, record), IMergeExpeditionModel
    where TConfig : MergeExpeditionConfig
    where TRecord : MergeExpeditionRecord
{
    MergeExpeditionRecord IMergeExpeditionModel.Record => Record;

    MergeExpeditionConfig IMergeExpeditionModel.Config => Config;
}
