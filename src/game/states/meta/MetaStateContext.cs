/*
 * Has the home's state name "meta" as its analytics source.
 */
using Game.Common;

namespace Game.Meta;

public sealed class MetaStateContext : MergeStateContext
{
    public override string AnalyticsSource => "meta";
}
