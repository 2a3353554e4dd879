namespace Core.PlayerProfile;

public static class ProfileEventSignal
{
    /// <summary>The profile is there; whoever keeps something in it starts now.</summary>
    public const string LOADED = "ProfileEventSignal.LOADED";
}
