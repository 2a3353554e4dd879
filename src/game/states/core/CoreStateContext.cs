/*
 * Supplies the source name that the HUD passes on to bank popups.
 */
using Game.Common;

namespace Game.Core;

public sealed class CoreStateContext : MergeStateContext
{
    public override string AnalyticsSource => "core";
}
