namespace Engine.Input;

/// <summary>The keys that the game knows by name.</summary>
public enum Key
{
    /// <summary>Any other key.</summary>
    Other,

    /// <summary>Goes back, as the back key of a phone does.</summary>
    Escape,

    /// <summary>Confirms.</summary>
    Enter,

    /// <summary>Erases the character before the cursor.</summary>
    Backspace,

    /// <summary>Moves to the next field.</summary>
    Tab,

    /// <summary>Opens the developer menu where there is one.</summary>
    F1,

    /// <summary>Saves a picture of the window.</summary>
    F12,
}
