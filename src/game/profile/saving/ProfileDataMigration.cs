using Core.Common;

namespace Core.PlayerProfile;

/// <summary>Brings the records of an older version up to date.</summary>
public sealed class ProfileDataMigration
{
    /// <summary>What each version changed in the records, oldest first. Say in one line why.</summary>
    private readonly List<(Version Version, Func<Profile, Profile> Migrate)> _migrations = [];

    public Profile Migrate(Profile profile)
    {
        Log.Info($"[Migration] Data Migration Started. Current version: {profile.CurrentVersion}");
        foreach (var step in _migrations)
        {
            profile = step.Version > profile.CurrentVersion ? step.Migrate(profile) : profile;
        }

        MigrateVersion(profile, Version.Parse(Device.Version));
        Log.Info("[Migration] Data Migration Complete");
        return profile;
    }

    // A profile from a newer version keeps its number, so that its steps don't run twice.
    private static void MigrateVersion(Profile profile, Version version)
    {
        if (profile.CurrentVersion < version)
        {
            Log.Info($"[Migration] Data Migration: {profile.CurrentVersion} -> {version}");
            profile.CurrentVersion = version;
        }
    }
}
