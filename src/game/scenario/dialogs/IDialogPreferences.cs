namespace Dialogs;

/// <summary>How a dialog takes the screen.</summary>
public interface IDialogPreferences
{
    /// <summary>The address of the window; without one the game's usual one is opened.</summary>
    string? ViewAsset { get; }

    /// <summary>Whether the HUD makes room for it.</summary>
    bool Cinematic { get; }

    /// <summary>Whether the player may leave it out. Only cinematic ones can be left out.</summary>
    bool Skippable { get; }
}

public sealed class DialogPreferences : IDialogPreferences
{
    public string? ViewAsset { get; init; }

    public bool Cinematic { get; init; }

    public bool Skippable { get; init; }
}

public sealed class TutorialDialogPreferences : IDialogPreferences
{
    public string? ViewAsset => null;

    public bool Cinematic => false;

    public bool Skippable => false;
}

public sealed class NarrativeDialogPreferences : IDialogPreferences
{
    public string? ViewAsset => null;

    public bool Cinematic => true;

    public bool Skippable => true;
}
