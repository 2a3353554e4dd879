using System.Numerics;
using Core.Common.Scopes;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.Jobs;

namespace Game.Expedition.Characters;

/// <summary>Sends people to their work, and to wherever the player taps.</summary>
public sealed partial class CharactersManager
{
    // What takes no time still shows that somebody does it.
    private const long ShortestWork = 1;

    /// <summary>Sends somebody to an object to work on it. Ends with the work: true when it was done.</summary>
    /// <param name="instanceId">Who goes.</param>
    /// <param name="entity">What is to be worked on.</param>
    /// <param name="instant">Whether they are simply there.</param>
    /// <param name="token">Asked once, before anything happens.</param>
    public async Flow<bool> NavigateCharacterToEntityAsync(int instanceId, IEntity entity, bool instant, CancellationToken token = default)
    {
        var character = GetCharacter(instanceId) ?? throw new ArgumentException("There is nobody with this number.", nameof(instanceId));
        token.ThrowIfCancellationRequested();
        if (!NavigationManager.CheckNavigationToEntity(entity))
        {
            return false;
        }

        // Nobody has to stand by while something rests.
        var isWork = EntityProcessManager.TryGetProcessItem(entity.InstanceId, out var process) && !process.IsCooldown;
        var duration = Math.Max(ShortestWork, isWork ? process!.Remaining : 0);
        _lastUsed = character;
        return await character.RunJobAsync(JobFactory.Create<CompositeJob>(isCancelable: false).Build(
        [
            JobFactory.Create<NavigateToEntityJob>(isCancelable: true).Build(character, entity, instant),
            JobFactory.Create<WorkJob>(isCancelable: true).Build(character, entity, duration),
        ], entity));
    }

    /// <summary>Sends the first who can get there.</summary>
    public async Flow NavigateCharacterToPositionAsync(Vector3 worldPosition)
    {
        var map = Context.Model!.Map!;
        var cell = map.GetAxialPosition(worldPosition);
        using var scope = ListScope<INavigateJobRunner>.Create(out var runners);
        foreach (var runner in GetJobRunners(runners, worldPosition))
        {
            // Nobody leaves their work for a stroll.
            if (runner.IsBusy || !NavigationManager.CheckNavigationToAxialPosition(cell))
            {
                continue;
            }

            NavigationManager.TeleportToTheSameNavigationAreaIfNecessary(runner.Entity, cell);
            if (!NavigationManager.IsPathExist(runner.Entity, cell))
            {
                continue;
            }

            _lastUsed = (Character)runner;
            if (await runner.RunJobAsync(JobFactory.Create<NavigateToAxialPositionJob>(isCancelable: true).Build(runner, cell)))
            {
                await map.CheckIfEntityBlockedAndTeleportAsync(runner.Entity);
            }

            return;
        }
    }
}
