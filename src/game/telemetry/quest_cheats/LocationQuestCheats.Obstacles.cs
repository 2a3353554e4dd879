using System.Numerics;
using Game.Expedition.Entities.Behaviours;
using Game.Location;
using Game.Quests.Tasks;

namespace Game.Quest.Cheats;

/// <summary>The way from one object of the quests to the next is cleared too, or the quest after this one can't be played.</summary>
public sealed partial class LocationQuestCheats
{
    // Of a cell, so that no corner is jumped over.
    private const float Step = 0.25f;

    private void ClearObstacles(ILocationEntityTask task)
    {
        for (var i = 1; i < _questEntities.Count; i++)
        {
            if (task.Selector!.Match(_questEntities[i].Tags))
            {
                RemoveObstaclesBetween(_questEntities[i - 1].AxialPosition, _questEntities[i].AxialPosition);
            }
        }
    }

    private void RemoveObstaclesBetween(AxialPosition first, AxialPosition second)
    {
        var map = LocationContext.Model!.Map!;
        CellsBetween(first, second)
            .SelectMany(map.GetEntities)
            .Where(entity => entity.Behaviour is Obstacle)
            .Except(_questEntities)
            .ToList()
            .ForEach(InteractEntity);
    }

    private static IEnumerable<AxialPosition> CellsBetween(AxialPosition first, AxialPosition second)
    {
        var (start, way) = (new Vector2(first.X, first.Y), new Vector2(second.X - first.X, second.Y - first.Y));
        var count = (int)MathF.Ceiling(way.Length() / Step);
        return Enumerable.Range(0, count)
            .Select(i => start + (way * i / count))
            .Select(point => new AxialPosition((int)MathF.Round(point.X), (int)MathF.Round(point.Y)))
            .Distinct();
    }
}
