namespace Game.Expedition.Features.Interaction.Events;

public sealed class EntityExternalProcessEvent(string type, EntityExternalProcessItem process) : Event(type)
{
    public const string ADDED = "EntityExternalProcessEvent.ADDED";

    /// <summary>Its time is over. Told once, also if that happened while the game was closed.</summary>
    public const string EXPIRED = "EntityExternalProcessEvent.EXPIRED";

    public EntityExternalProcessItem Process { get; } = process;
}
