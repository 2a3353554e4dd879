namespace Core.Common;

/// <summary>What kind of build this is.</summary>
public static class Constants
{
    public const string PROFILE_FILE_NAME = "Profile.json";

    /// <summary>
    /// Whether the developer menus and test tools are there; the program sets it before the game starts.
    /// </summary>
    public static bool Admin { get; set; }

    public static bool Release => true;

    public static bool Analytics => true;

    /// <summary>Whether an authoring tool runs the game.</summary>
    public static bool Editor => false;

    public static BuildType BuildType => Admin ? BuildType.Admin : BuildType.Production;

    /// <summary>Makes saved files readable.</summary>
    public static bool Debug { get; set; }

    /// <summary>Shows the keys of texts.</summary>
    public static bool DebugLocales { get; set; }
}
