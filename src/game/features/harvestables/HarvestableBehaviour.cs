/*
 * Switches the look of a harvestable between two named states, as HarvestableManager tells it.
 */
using Core.UI.StateView;
using Game.Expedition.Entities.Behaviours;

namespace Game.Expedition;

/// <summary>Looks different when it is ripe.</summary>
public sealed class HarvestableBehaviour : EntityBehaviour, ITapHandler, IHasStates
{
    private const string Ready = "Ready";
    private const string NotReady = "NotReady";

    public IReadOnlyList<string> States => [NotReady, Ready];

    /// <summary>
    /// Where there is no StateViewContainer, nothing is set and nothing fails.
    /// </summary>
    public void SetState(bool readyToHarvest) =>
        SceneObject.Get<StateViewContainer>()?.State = readyToHarvest ? Ready : NotReady;

    public void Execute(bool userInput)
    {
    }
}
