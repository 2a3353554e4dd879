using Core.Items;
using Engine.Assets;

namespace Game.Expedition;

/// <summary>Finds locations with a rule by which something refills that refills everywhere: that one would be ignored.</summary>
public sealed class RefillsHaveOneRule : IContentRule
{
    public void Check(ContentCheck content)
    {
        var everywhere = content.Find<PlayerItems>().SelectMany(found => found.Value.Rechargeables).Select(rule => rule.Item).ToHashSet();
        foreach (var (location, _) in content.Find<ExpeditionConfig>().ToList())
        {
            foreach (var (rule, place) in content.FindWithin<RechargeableConfig>(location).Where(found => everywhere.Contains(found.Value.Item)))
            {
                content.Fail(place, $"{rule.Item.AssetName} refills everywhere by another rule, so this one is ignored");
            }
        }
    }
}
