namespace Game.Tutorial;

/// <summary>Something has happened, or is to happen, that tutorials are about.</summary>
public sealed class GameTutorialEvent(string type, string? value = null) : Event(type)
{
    public const string CHECK_TRIGGER = "GameTutorialEvent.CHECK_TRIGGER";

    /// <summary>The button whose anchor is named must work from now on.</summary>
    public const string HARD_ACTIVATE_BUTTON = "GameTutorialEvent.HARD_ACTIVATE_BUTTON";
    public const string SEARCH_CLICK = "GameTutorialEvent.SEARCH_CLICK";
    public const string COMPLETED_STEP = "GameTutorialEvent.COMPLETED_STEP";
    public const string KEY_SAVED = "GameTutorialEvent.KEY_SAVED";

    /// <summary>A tutorial key or an anchor's name.</summary>
    public string? Value { get; } = value;
}
