namespace Core.PlayerProfile;

public static class ProfileEventSignal
{
    /// <summary>The profile is there; whoever keeps something in it starts now.</summary>
    public const string LOADED = "ProfileEventSignal.LOADED";

    /// <summary>The saved profile couldn't be read, and a new one takes its place.</summary>
    public const string UNREADABLE = "ProfileEventSignal.UNREADABLE";

    /// <summary>The profile couldn't be written. It will be tried again, and told again.</summary>
    public const string UNSAVED = "ProfileEventSignal.UNSAVED";

    /// <summary>The game ends, and the last changes couldn't be written.</summary>
    public const string LOST = "ProfileEventSignal.LOST";
}
