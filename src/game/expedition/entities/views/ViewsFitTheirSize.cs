/*
 * Checks every EntityView in the content against its own footprint and reports a passability map
 * or sorting line that doesn't fit; views that have neither pass.
 */
using Engine.Assets;
using Game.Expedition.Maps;

namespace Game.Expedition.Entities.Views;

/// <summary>Finds views whose cells or sorting line don't fit the size of the thing.</summary>
public sealed class ViewsFitTheirSize : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (view, place) in content.Find<EntityView>())
        {
            var foot = view.Foot;
            if (view.PassabilityMap.Count > 0
                && MarkedCells.FindFault(view.PassabilityMap, (int)foot.Size.X, (int)foot.Size.Y) is { } fault)
            {
                content.Fail(place, $"the passabilityMap {fault}");
            }

            // Both ends are offsets from the middle of the foot, just as Reaches expects them.
            if (view.SortingLine is { } line && !(foot.Reaches(line.Left) && foot.Reaches(line.Right)))
            {
                content.Fail(place, "the sortingLine leaves the cells of the thing");
            }
        }
    }
}
