using Engine.Assets;
using Game.Merge.Data;
using Game.Profile;

namespace Game.Merge.Configs;

/// <summary>Finds what waits for a level that no player ever has: it would stay closed for good.</summary>
public sealed class LevelsCanBeReached : IContentRule
{
    public void Check(ContentCheck content)
    {
        var last = content.Find<LevelBalanceConfig>().Select(found => found.Value.LevelConfigs.Count).DefaultIfEmpty(int.MaxValue).Max();
        var asked = content.Find<RequirementLevelReached>().Where(found => found.Value.Value).Select(found => (found.Value.Level, found.Place))
            .Concat(content.Find<RestrictedItemComponent>().Select(found => (Level: found.Value.LevelRequired, found.Place)));
        foreach (var (level, place) in asked.Where(asked => asked.Level > last))
        {
            content.Fail(place, $"nobody ever reaches level {level}: the last one is {last}");
        }
    }
}
