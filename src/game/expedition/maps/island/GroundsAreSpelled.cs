using Engine.Assets;

namespace Game.Expedition.Maps;

/// <summary>
/// Finds letters that mean nothing in the grounds of islands, since they would be holes into the deep, and rows and layers
/// that don't fit the others.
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

            var width = island.Ground.CountBy(row => row.Length).OrderByDescending(rows => rows.Value).FirstOrDefault().Key;
            foreach (var (row, letters) in island.Ground.Index().Where(row => row.Item.Length != width))
            {
                content.Fail(place, $"row {row + 1} of the ground has {letters.Length} letters, the others have {width}");
            }

            foreach (var layer in island.Layers)
            {
                if (MarkedCells.FindFault(layer.Cells, width, island.Ground.Count) is { } fault)
                {
                    content.Fail(place, $"the layer {layer.Flags} {fault}");
                }
            }
        }
    }
}
