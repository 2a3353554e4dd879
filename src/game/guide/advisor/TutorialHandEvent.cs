namespace Game.Expedition.Advisor;

public sealed class TutorialHandEvent(string type) : Event(type)
{
    /// <summary>Sends every moving hand away.</summary>
    public const string HIDE = "TutorialHandEvent.HIDE";
}
