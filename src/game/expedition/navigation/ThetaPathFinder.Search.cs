/*
 * Keeps the state of one run of TryFindPathAsync. Each cell gets a place, its index in the list of
 * visits, and that index stays valid because visits are only replaced until Dispose. The finder
 * begins a search, then takes the best cell and reaches its neighbours in turn, and at the end
 * follows the parents back to build the path.
 */
using Core.Common.Scopes;
using Game.Location;

namespace Game.Characters3D.Navigation;

public sealed partial class ThetaPathFinder
{
    /// <summary>All that one search has found out about the cells.</summary>
    private sealed class Search : IDisposable
    {
        private readonly Dictionary<AxialPosition, int> _places = [];
        private readonly List<Visit> _visits = [];
        private readonly List<int> _reachable = [];

        /// <summary>Room for the cells around the one that is looked at.</summary>
        public List<PathNode> Neighbors { get; } = [];

        public static Search Begin(AxialPosition start)
        {
            var search = PoolUtility<Search>.Pull();
            // Without a parent the start ends ReconstructPath, and without a step it lets
            // GetNeighbors look in all eight directions.
            search.Add(new Visit(new PathNode(start, null), Parent: null, Distance: 0, Score: 0, HasPassed: false));
            return search;
        }

        public void Dispose()
        {
            _places.Clear();
            _visits.Clear();
            _reachable.Clear();
            PoolUtility<Search>.Push(this);
        }

        /// <summary>
        /// The cell must have been reached before, or the lookup throws; the same holds for
        /// TryGetParent.
        /// </summary>
        public float DistanceTo(AxialPosition cell) => _visits[_places[cell]].Distance;

        public bool HasPassed(AxialPosition cell) => _places.TryGetValue(cell, out var place) && _visits[place].HasPassed;

        public bool TryGetParent(AxialPosition cell, out AxialPosition parent)
        {
            var found = _visits[_places[cell]].Parent;
            parent = found.GetValueOrDefault();
            return found.HasValue;
        }

        /// <summary>The most promising cell that was not looked at yet.</summary>
        public bool TryTakeBest(out PathNode node)
        {
            node = default;
            if (_reachable.Count == 0)
            {
                return false;
            }

            var best = 0;
            for (var i = 1; i < _reachable.Count; i++)
            {
                // Equal scores leave the earlier one in front: of 5, 3, 3 the second is taken.
                if (_visits[_reachable[i]].Score < _visits[_reachable[best]].Score)
                {
                    best = i;
                }
            }

            var place = _reachable[best];
            // Only the place goes; the visit stays, as later cells need its distance and parent.
            _reachable.RemoveAt(best);
            _visits[place] = _visits[place] with { HasPassed = true };
            node = _visits[place].Node;
            return true;
        }

        /// <summary>The last way to a cell counts, even if it is longer than one before.</summary>
        public void Reach(PathNode node, AxialPosition parent, float distance, float score)
        {
            if (_places.TryGetValue(node.Node, out var place))
            {
                // The node keeps the step by which it was first reached, so a new parent doesn't
                // change which turns are allowed from it. Its place is still in the reachable
                // list, since the caller skips passed cells.
                _visits[place] = _visits[place] with { Parent = parent, Distance = distance, Score = score };
            }
            else
            {
                Add(new Visit(node, parent, distance, score, HasPassed: false));
            }
        }

        public void ReconstructPath(AxialPosition point, int maxDist, ICollection<AxialPosition> path)
        {
            using var scope = StackScope<AxialPosition>.Create(out var way);
            way.Push(point);
            // Counting starts at the goal's end: with a limit of 3, the corners A, B, C, D, E
            // leave C, D, E.
            while (way.Count < maxDist && TryGetParent(way.Peek(), out var parent))
            {
                way.Push(parent);
            }

            path.Clear();
            while (way.TryPop(out var cell))
            {
                path.Add(cell);
            }
        }

        private void Add(Visit visit)
        {
            // The count before the visit is added is the index it will get, so the visit must come
            // last.
            _places.Add(visit.Node.Node, _visits.Count);
            _reachable.Add(_visits.Count);
            _visits.Add(visit);
        }

        private readonly record struct Visit(PathNode Node, AxialPosition? Parent, float Distance, float Score, bool HasPassed);
    }
}
