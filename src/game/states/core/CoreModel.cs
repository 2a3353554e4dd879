/*
 * Binds the config and record types of expeditions to MergeExpeditionModel, which brings the
 * behaviour.
 */
using Game.Merge;
using Game.Merge.Configs;

namespace Game.Core;

public sealed class ExpeditionLocationConfig : MergeExpeditionConfig;

public sealed class CoreModel(ExpeditionLocationConfig config, CoreRecord record)
    : MergeExpeditionModel<ExpeditionLocationConfig, CoreRecord>(config, record);
