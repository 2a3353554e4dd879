namespace Game.Tutorial;

/// <summary>Keys of a <see cref="GameTutorialRecord"/> that other parts of the game ask for.</summary>
public static class GameTutorialCommonMarks
{
    /// <summary>From here on it costs coins to speed up a factory.</summary>
    public const string MergeFactoryTutorial = "MergeFactoryTutorial";
}
