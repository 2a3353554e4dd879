/*
 * Gives the home its own config type, by which HomeThingsStayAtHome tells it from islands.
 */
using Game.Merge;
using Game.Merge.Configs;

namespace Game.Meta;

public sealed class HomeLocationConfig : MergeExpeditionConfig;

public sealed class MetaModel(HomeLocationConfig config, MetaRecord record)
    : MergeExpeditionModel<HomeLocationConfig, MetaRecord>(config, record);
