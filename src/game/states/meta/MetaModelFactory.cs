/*
 * Ties the shared model factory to the home's model, config and record.
 */
using Game.Location;

namespace Game.Meta;

public sealed class MetaModelFactory : LocationModelFactory<MetaModel, HomeLocationConfig, MetaRecord>;
