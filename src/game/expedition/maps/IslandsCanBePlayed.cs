/*
 * Checks the expedition maps and reports each fault with the place of its config. For a config
 * with content and a view, the map is built and its bare ground given to an Island, which puts the
 * recorded objects on their cells and then plays through the clearing: it walks from the safe
 * zones, removes what can be reached, and repeats until nothing is left or nothing more is
 * reached. The order matters, since the walk relies on the cells that adding the objects has
 * filled. Whether paid work has somebody to do it is checked apart from that, from the kinds of
 * objects alone.
 */
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Entities.EntityComponents.LockedZone;
using Game.Expedition.Features.Characters;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Maps;

/// <summary>
/// Every object that designers have put on a map has a number and a place of its own, and whoever works on them one
/// after the other gets to all of them.
/// </summary>
public sealed class IslandsCanBePlayed : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (config, place) in content.Find<ExpeditionAssetsConfig>().ToList())
        {
            if (config is { Content: not null, LocationView: { } view } && AssetStore.Current.LoadNow<ITemplate>(view)?.Build().Get<Map>() is { } map)
            {
                // Without map data the list is empty and nothing is reported: with no object to
                // reach, not even a missing safe zone counts as a fault.
                new Island(map.GetBareFlags(), fault => content.Fail(place, fault)).Check(MapData.Of(config)?.Entities ?? []);
            }

            CheckWork(content, place, MapLife.KindsOf(config));
        }
    }

    /// <summary>What has to be paid for needs somebody who does it.</summary>
    private static void CheckWork(ContentCheck content, string place, HashSet<EntityConfig> kinds)
    {
        foreach (var kind in kinds.Where(kind => kind.HasComponent<InteractionCost>()))
        {
            // One of the wanted characters is enough: if A or B can do the work and the map has
            // only B, it passes. A kind without this requirement passes too.
            if (kind.TryGetComponent<CharacterRequirement>(out var work) && !work.Characters.Any(kinds.Contains))
            {
                var wanted = string.Join(", ", work.Characters.Select(character => character.AssetName));
                content.Fail(place, $"the work on {kind.AssetName} is never done: the map has no {wanted}");
            }
        }
    }

    private sealed class Island(IReadOnlyDictionary<AxialPosition, TileFlags> ground, Action<string> fail)
    {
        /// <summary>
        /// Both bits are masked and only Ground may remain, so a cell with Ground and
        /// MovementRestricted is no land, while other flags make no difference.
        /// </summary>
        private readonly HashSet<AxialPosition> _land =
            [.. ground.Where(cell => (cell.Value & (TileFlags.Ground | TileFlags.MovementRestricted)) == TileFlags.Ground).Select(cell => cell.Key)];

        /// <summary>
        /// The solid object on each cell, which blocks the walk unless it lets people pass. Cells
        /// are freed again while the clearing is played through.
        /// </summary>
        private readonly Dictionary<AxialPosition, Entities.Entity> _taken = [];
        private readonly List<Entities.Entity> _entities = [];

        public void Check(IReadOnlyList<EntityRecord> records)
        {
            foreach (var numbers in records.CountBy(record => record.InstanceId).Where(numbers => numbers.Value > 1))
            {
                fail($"{numbers.Value} objects have the number {numbers.Key}");
            }

            foreach (var record in records)
            {
                Add(record);
            }

            // Work asks for people by their blueprint.
            foreach (var people in _entities.Where(entity => entity.Behaviour is Character).CountBy(entity => entity.EntityConfig).Where(people => people.Value > 1))
            {
                fail($"{people.Value} people have the blueprint {people.Key}");
            }

            // This has to wait until all records are added, because FindOn searches the whole list
            // of objects for those on a watched cell.
            foreach (var cloud in _entities.Select(entity => entity.Behaviour).OfType<Cloud>().Where(cloud => cloud.IsBroken(FindOn)))
            {
                fail($"{cloud.Entity} lifts at once: nothing on the cells that it watches has to be cleared");
            }

            FindUnreachable();
        }

        // Fog and planks lie over others, and people walk about.
        private static bool IsSolid(Entities.Entity entity) =>
            entity.Behaviour is not (Cloud or LockedZoneBehaviour or SafeZone or Character) && !entity.TryGetProperty<Flat>(out _);

        private void Add(EntityRecord record)
        {
            // Numbers from 1 to 499999 are valid; 0 and 500000 both fail. The object is still
            // added, so that its place is checked as well.
            if (record.InstanceId is <= 0 or >= Map.FirstRuntimeId)
            {
                fail($"{record.InstanceId} is no number for {record.Asset}: those from {Map.FirstRuntimeId} on are given in play");
            }

            // The catalogue is asked first, so an unknown asset is reported without being loaded.
            // An object without a view is left out of the later checks.
            if (AssetStore.Current.Catalogue.Find(record.Asset) is null
                || AssetStore.Current.LoadNow<ITemplate>(record.Asset)?.Build().Get<Entities.Entity>() is not { } entity)
            {
                fail($"{record.InstanceId} has no view '{record.Asset}'");
                return;
            }

            (entity.InstanceId, entity.AxialPosition) = (record.InstanceId, record.Position);
            // Those that aren't solid are kept too: clouds, people and safe zones take no cell,
            // but the later checks look for them here.
            _entities.Add(entity);
            if (!IsSolid(entity))
            {
                return;
            }

            foreach (var cell in entity.GetAxialPositions(record.Position))
            {
                // Equal means wrong: an ordinary object off the land gives false and false, a
                // floating one on land gives true and true.
                if (_land.Contains(cell) == entity.TryGetProperty<Floating>(out _))
                {
                    fail($"{entity} can't stand on {cell}");
                }

                // The first object keeps the cell, and each later one is reported against it.
                if (!_taken.TryAdd(cell, entity))
                {
                    fail($"{entity} and {_taken[cell]} both stand on {cell}");
                }
            }
        }

        /// <summary>Clears the way as a player does whose fog has lifted, and names what nobody ever gets to.</summary>
        private void FindUnreachable()
        {
            // Only objects with a NavigationRequirement have to be reached. Other solid ones stay
            // where they are for the whole check.
            var left = _entities.Where(entity => entity.TryGetProperty<NavigationRequirement>(out _)).ToList();
            // Each round walks anew, because cleared objects open new ways. If stone A stands
            // between the safe zone and stone B, the first round reaches and clears A, and the
            // second walks over its cells to B. The loop ends because a round either removes at
            // least one object or returns.
            while (left.Count > 0)
            {
                var near = FindWays();
                if (near.Count == 0)
                {
                    fail("nobody gets anywhere: there is no safe zone on which people can stand");
                    return;
                }

                // The predicate also clears what it finds, but the reachable cells stay those from
                // the start of the round. What lies behind a cleared object therefore waits for
                // the next round.
                var done = left.RemoveAll(entity =>
                {
                    var isNear = entity.AxialPosition.GetAxialPositionsAroundCross(entity.AxialSize).Any(near.Contains);
                    if (isNear)
                    {
                        Clear(entity);
                    }

                    return isNear;
                });
                if (done == 0)
                {
                    left.ForEach(entity => fail($"nobody gets to {entity} on {entity.AxialPosition}"));
                    return;
                }
            }
        }

        private void Clear(Entities.Entity entity)
        {
            // An object whose blueprint doesn't make room counts as reached, but goes on blocking
            // its cells.
            if (entity.EntityConfig.MakesRoom())
            {
                foreach (var cell in entity.GetAxialPositions(entity.AxialPosition))
                {
                    _taken.Remove(cell);
                }
            }
        }

        private HashSet<AxialPosition> FindWays()
        {
            // Spreads from all safe zones at once. A zone counts only by its own position, and
            // only if that is passable. The set of found cells also marks what has been visited,
            // so no cell is queued twice and the search ends.
            var found = new HashSet<AxialPosition>(_entities.Where(entity => entity.Behaviour is SafeZone).Select(entity => entity.AxialPosition).Where(IsPassable));
            var open = new Queue<AxialPosition>(found);
            while (open.TryDequeue(out var cell))
            {
                foreach (var next in cell.GetAxialPositionsAroundCross())
                {
                    if (IsPassable(next) && found.Add(next))
                    {
                        open.Enqueue(next);
                    }
                }
            }

            return found;
        }

        /// <summary>
        /// Land is needed in each case, even under an object that lets people pass. If the object
        /// gives no answer for the cell, the cell is closed.
        /// </summary>
        private bool IsPassable(AxialPosition cell) => _land.Contains(cell)
            && (!_taken.TryGetValue(cell, out var thing)
                || (thing.TryGetAxialPositionPassable(cell, thing.AxialPosition, out var isPassable) && isPassable));

        /// <summary>
        /// Searches all objects, also those that aren't solid and those already cleared, unlike the
        /// table of taken cells.
        /// </summary>
        private IEnumerable<IEntity> FindOn(AxialPosition cell) =>
            _entities.Where(entity => entity.GetAxialPositions(entity.AxialPosition).Contains(cell));
    }
}
