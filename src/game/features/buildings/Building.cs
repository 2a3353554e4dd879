using Game.Expedition.Entities.Behaviours;

namespace Game.Meta.Buildings;

/// <summary>A house of the player's own.</summary>
public sealed class Building : EntityBehaviour, ITapHandler
{
    public void Execute(bool userInput)
    {
    }
}
