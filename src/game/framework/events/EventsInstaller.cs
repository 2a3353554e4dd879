namespace Core.Events;

/// <summary>Gives a container, and all scopes below it, the event bus. Install it before anything that listens.</summary>
public sealed class EventsInstaller : Installer
{
    public override void Install()
    {
        var dispatcher = new EventDispatcher();
        Container.AddInstance(dispatcher, As.Self);
        Container.Observer = dispatcher;
    }
}
