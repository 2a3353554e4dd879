using Game.Location;

namespace Game.Characters3D.Navigation;

public delegate bool IsReachable(AxialPosition cell);

/// <summary>
/// Finds a way for those who walk straight on in any direction: only its corners are in the path. It turns by 45 degrees
/// at most with each cell, and is drawn strongly towards the goal.
/// </summary>
public sealed partial class ThetaPathFinder(IsReachable isReachable)
{
    private const double MAX_DURATION_PER_FRAME_MSEC = 10;
    private const double MAX_TOTAL_DURATION_MSEC = 500;

    // What a step costs where the way is clear, as a part of its length.
    private const float MIN_MOVEMENT_DISTANCE = 0.1f;

    private readonly IsReachable _isReachable = isReachable;

    /// <summary>Fills the path on success, and leaves it alone otherwise.</summary>
    /// <param name="startNode">The first cell of the path.</param>
    /// <param name="finishNode">The last cell of the path.</param>
    /// <param name="maxDistance">
    /// This far from the start the search ends with the path so far. A path has no more corners than that: its first ones go.
    /// </param>
    /// <param name="path">Where the path goes to.</param>
    /// <param name="cancellationToken">Ends the search without success.</param>
    public async Flow<bool> TryFindPathAsync(
        AxialPosition startNode, AxialPosition finishNode, int maxDistance, ICollection<AxialPosition> path, CancellationToken cancellationToken)
    {
        using var search = Search.Begin(startNode);
        var totalEnd = EndAfter(MAX_TOTAL_DURATION_MSEC);
        var frameEnd = EndAfter(MAX_DURATION_PER_FRAME_MSEC);
        while (!cancellationToken.IsCancellationRequested && search.TryTakeBest(out var current))
        {
            var cell = current.Node;
            if (cell == finishNode || (maxDistance >= 1 && HeuristicDistance(cell, startNode) >= maxDistance))
            {
                search.ReconstructPath(cell, maxDistance, path);
                return true;
            }

            GetNeighbors(current, search.Neighbors);
            foreach (var neighbor in search.Neighbors)
            {
                if (!search.HasPassed(neighbor.Node))
                {
                    Reach(neighbor, cell, finishNode, search);
                }
            }

            if (Clock.Current.RealTime > frameEnd)
            {
                // The wait counts as well: a slow game looks for ways slowly.
                frameEnd = EndAfter(MAX_DURATION_PER_FRAME_MSEC);
                await Flow.NextFrame();
            }

            if (Clock.Current.RealTime > totalEnd)
            {
                return false;
            }
        }

        return false;
    }

    private static double EndAfter(double milliseconds) => Clock.Current.RealTime + (milliseconds / 1000);

    private static float HeuristicDistance(AxialPosition node1, AxialPosition node2) => (float)(node1 - node2).Magnitude;

    private void Reach(PathNode node, AxialPosition from, AxialPosition finishNode, Search search)
    {
        var isSeen = search.TryGetParent(from, out var corner) && corner != node.Node && LineOfSight(corner, node.Node);
        var distance = search.DistanceTo(from) + Distance(from, node.Node);
        search.Reach(node, isSeen ? corner : from, distance, distance + HeuristicDistance(node.Node, finishNode));
    }

    private float Distance(AxialPosition from, AxialPosition to) =>
        HeuristicDistance(from, to) * (LineOfSight(from, to) ? MIN_MOVEMENT_DISTANCE : 1);

    /// <summary>Whether all cells of a straight line are free; the last one isn't looked at.</summary>
    private bool LineOfSight(AxialPosition first, AxialPosition second)
    {
        var (x, y) = second - first;
        var stepX = x > 0 ? AxialPosition.Right : AxialPosition.Left;
        var stepY = y > 0 ? AxialPosition.Forward : AxialPosition.Backward;
        (x, y) = (Math.Abs(x), Math.Abs(y));
        var (along, across, length, width) = x >= y ? (stepX, stepY, x, y) : (stepY, stepX, y, x);
        var error = (2 * width) - length;
        for (var i = 0; i < length; i++)
        {
            if (!_isReachable(first))
            {
                return false;
            }

            first += along;
            if (error >= 1)
            {
                first += across;
                error -= 2 * length;
            }

            error += 2 * width;
        }

        return true;
    }

    private void GetNeighbors(PathNode about, List<PathNode> neighbors)
    {
        neighbors.Clear();
        for (var i = -1; i <= 1; i++)
        {
            for (var j = -1; j <= 1; j++)
            {
                var step = new AxialPosition(i, j);
                var isStraightOn = about.Relative is not { } last || Math.Abs(last.X - i) + Math.Abs(last.Y - j) <= 1;
                if (step != AxialPosition.Zero && isStraightOn && _isReachable(about.Node + step))
                {
                    neighbors.Add(new PathNode(about.Node + step, step));
                }
            }
        }
    }

    /// <summary>A cell, and the step by which it was first reached.</summary>
    private readonly record struct PathNode(AxialPosition Node, AxialPosition? Relative);
}
