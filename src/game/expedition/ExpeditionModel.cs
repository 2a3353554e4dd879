using Engine.Drawing;
using Game.Location;

namespace Game.Expedition;

public interface IExpeditionModel
{
    ExpeditionRecord Record { get; }

    ExpeditionConfig Config { get; }

    Camera? MapCamera { get; }
}

/// <summary>The location that the player is in, for those who work on its map.</summary>
public interface IExpeditionContext
{
    IExpeditionModel? Model { get; }
}

public class ExpeditionModel<TConfig, TRecord>(TConfig config, TRecord record)
    : LocationModel<TConfig, TRecord>(config, record), IExpeditionModel
    where TConfig : ExpeditionConfig
    where TRecord : ExpeditionRecord
{
    ExpeditionRecord IExpeditionModel.Record => Record;

    ExpeditionConfig IExpeditionModel.Config => Config;
}
