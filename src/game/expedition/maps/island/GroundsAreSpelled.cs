using Engine.Assets;

namespace Game.Expedition.Maps;

/// <summary>
/// Finds letters that mean nothing in the grounds of islands, since they would be holes into the deep, and layers that
/// don't fit the ground.
/// </summary>
public sealed class GroundsAreSpelled : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (island, place) in content.Find<IslandView>())
        {
            foreach (var letter in island.Ground.SelectMany(row => row).Except(IslandGround.Letters))
            {
                content.Fail(place, $"the ground has an unknown letter '{letter}'");
            }

            foreach (var layer in island.Layers)
            {
                if (MarkedCells.FindFault(layer.Cells, island.Ground[0].Length, island.Ground.Count) is { } fault)
                {
                    content.Fail(place, $"the layer {layer.Flags} {fault}");
                }
            }
        }
    }
}
