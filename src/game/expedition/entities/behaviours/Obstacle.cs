namespace Game.Expedition.Entities.Behaviours;

/// <summary>Something that can be cleared away, built or made better.</summary>
public sealed class Obstacle : EntityBehaviour, ITapHandler
{
    public void Execute(bool userInput)
    {
    }
}
