namespace Game.Tutorial;

/// <summary>The player has passed a tutorial, which is remembered already.</summary>
public sealed class TutorialEvent(
    string type, TutorialStepReference? reference = null, TutorialScriptDescriptor? scriptDescriptor = null) : Event(type)
{
    public const string COMPLETED = "TutorialEvent.COMPLETED";

    /// <summary>The tutorial, if it is a scenario.</summary>
    public TutorialStepReference? Reference { get; } = reference;

    /// <summary>The tutorial, if it is a script.</summary>
    public TutorialScriptDescriptor? ScriptDescriptor { get; } = scriptDescriptor;
}
