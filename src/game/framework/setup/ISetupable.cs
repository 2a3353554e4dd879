namespace Core.Setup;

/// <summary>A service that needs time before others can use it. Mark it with <see cref="SetupAttribute"/>.</summary>
public interface ISetupable
{
    /// <summary>True when the service is ready, false when it failed.</summary>
    Flow<bool> Setup();
}
