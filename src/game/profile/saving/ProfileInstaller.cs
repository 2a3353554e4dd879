using Core.Setup;

namespace Core.PlayerProfile;

/// <summary>
/// Binds what loads and saves the profile, for the whole application. Features that fill a new profile bind their
/// <see cref="IProfileInitializer"/>s themselves.
/// </summary>
public sealed class ProfileInstaller : Installer
{
    public override void Install()
    {
        Container.Add<ProfileManager>();
        Container.Add<ProfileJsonMigration>();
        Container.Add<ProfileDataMigration>();
        Container.Add<ProfileReader>();
        Container.Add<SavedStates>();
        Container.AddSetupable<ProfileLoader>();
        Container.Add<SavingNotice>(As.Self).Eager();
    }
}
