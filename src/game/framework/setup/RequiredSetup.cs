namespace Core.Setup;

public static class RequiredSetup
{
    /// <summary>What must be ready before the game starts.</summary>
    public static IReadOnlyList<SetupID> ID_LIST { get; } =
        [SetupID.Addressable, SetupID.Localization, SetupID.Profile, SetupID.GDPR];
}
