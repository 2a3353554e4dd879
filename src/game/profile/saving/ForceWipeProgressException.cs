namespace Core.PlayerProfile;

/// <summary>Thrown by a migration step that can't take the player's progress over.</summary>
public sealed class ForceWipeProgressException(Version version) : Exception($"Migration: force wipe for {version}")
{
    public Version Version { get; } = version;
}
