/*
 * Binds LocationModelFactory to the model, config and record types of expeditions.
 */
using Game.Location;

namespace Game.Core;

public sealed class CoreModelFactory : LocationModelFactory<CoreModel, ExpeditionLocationConfig, CoreRecord>;
