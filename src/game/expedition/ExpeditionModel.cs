using Engine.Drawing;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition;

public interface IExpeditionModel
{
    ExpeditionRecord Record { get; }

    ExpeditionConfig Config { get; }

    /// <summary>There while the player is in the location, as the camera that looks at it is.</summary>
    IMap? Map { get; set; }

    Camera? MapCamera { get; set; }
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
    public IMap? Map { get; set; }

    ExpeditionRecord IExpeditionModel.Record => Record;

    ExpeditionConfig IExpeditionModel.Config => Config;
}
