namespace Game.Expedition.Entities.Behaviours;

/// <summary>Somebody who lives and works on the island.</summary>
public sealed class Character : EntityBehaviour
{
    /// <summary>Lets go of all work.</summary>
    public void CancelJobs()
    {
    }
}
