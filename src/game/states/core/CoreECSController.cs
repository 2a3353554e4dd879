/*
 * Sets up the shared LocationECSController for a place away from home.
 */
using Game.Common;

namespace Game.Core;

public sealed class CoreECSController() : LocationECSController(isAtHome: false);
