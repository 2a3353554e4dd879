using Engine.Assets;

namespace Game.Expedition.Maps;

/// <summary>Finds letters that mean nothing in the grounds of islands: they would be holes into the deep.</summary>
public sealed class GroundsAreSpelled : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (island, place) in content.Find<IslandView>())
        {
            foreach (var letter in island.Letters.Except(IslandGround.Letters))
            {
                content.Fail(place, $"the ground has an unknown letter '{letter}'");
            }
        }
    }
}
