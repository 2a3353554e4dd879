namespace Game.Location.Actions;

/// <summary>
/// A step of a script that the template of a view or of a map object holds: what happens when something is selected,
/// built, or goes away.
/// </summary>
public interface IAction
{
    /// <summary>Runs on behalf of an object or component, and ends as cancelled with it or with the token.</summary>
    Flow Execute(Living? context, CancellationToken token = default);
}
