using Core.UI.StateView;
using Game.Expedition.Entities.Behaviours;

namespace Game.Expedition;

/// <summary>Looks different when it is ripe.</summary>
public sealed class HarvestableBehaviour : EntityBehaviour, ITapHandler
{
    public void SetState(bool readyToHarvest) =>
        SceneObject.Get<StateViewContainer>()?.State = readyToHarvest ? "Ready" : "NotReady";

    public void Execute(bool userInput)
    {
    }
}
