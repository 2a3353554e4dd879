using Core.Setup;

namespace Core.PlayerProfile;

/// <summary>Binds what loads and saves the profile, for the whole application.</summary>
public sealed class ProfileInstaller : Installer
{
    public override void Install()
    {
        Container.Add<ProfileManager>();
        Container.Add<ProfileJsonMigration>();
        Container.Add<ProfileDataMigration>();
        Container.Add<ProfileReader>();
        Container.AddSetupable<ProfileLoader>();
        foreach (var type in typeof(IProfileInitializer).Assembly.GetTypes())
        {
            if (!type.IsAbstract && type.IsAssignableTo(typeof(IProfileInitializer)))
            {
                Container.Add(type, As.Interfaces).Eager().OnlyFor<ProfileLoader>();
            }
        }
    }
}
