/*
 * Selects a server's address; stored by name, so renaming Staging turns a saved choice into
 * production.
 */
namespace Core.Common.Server;

public enum Environment
{
    Production,
    Staging,
}
