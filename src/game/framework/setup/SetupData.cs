/*
 * Pairs a service's declaration with its progress, which SetupManager moves from Waiting through
 * Loading to Success or Failure; Retry turns Failure back into Waiting.
 */
namespace Core.Setup;

public enum SetupStatus
{
    Waiting = 0,
    Loading = 1,
    Failure = 2,
    Success = 3,
}

/// <summary>How far a start-up service has come.</summary>
internal sealed class SetupData(SetupAttribute declaration)
{
    public IReadOnlyList<SetupID> Grant { get; } = declaration.Grant;

    public IReadOnlyList<SetupID> Dependencies { get; } = declaration.Dependency;

    public SetupStatus Status { get; set; }
}
