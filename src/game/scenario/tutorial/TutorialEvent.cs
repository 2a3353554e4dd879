namespace Game.Tutorial;

public sealed class TutorialEvent(string type) : Event(type)
{
    public const string COMPLETED = "TutorialEvent.COMPLETED";
}
