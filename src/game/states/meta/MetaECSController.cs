/*
 * Runs the shared interaction systems for the home, including those marked AtHome.
 */
using Game.Common;

namespace Game.Meta;

public sealed class MetaECSController() : LocationECSController(isAtHome: true);
