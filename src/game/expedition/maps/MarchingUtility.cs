using Game.Location;

namespace Game.Expedition.Utilities;

public static class MarchingUtility
{
    /// <summary>The cells around a place in a spiral, the place itself twice.</summary>
    public static IEnumerable<AxialPosition> SnailMarching(AxialPosition start, int size)
    {
        yield return start;
        var (cell, step) = (start, AxialPosition.Forward);
        for (var length = 1; length < size; length++)
        {
            var arms = length == size - 1 ? 3 : 2;
            for (var arm = 0; arm < arms; arm++)
            {
                for (var i = 0; i < length; i++)
                {
                    yield return cell;
                    cell += step;
                }

                // Up, right, down, left.
                step = new AxialPosition(step.Y, -step.X);
            }
        }
    }
}
