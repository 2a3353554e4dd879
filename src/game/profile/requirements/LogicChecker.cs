/*
 * Evaluates requirements by handing their parts back to the RequirementChecker it is installed in,
 * so they can be nested.
 */
namespace Game.Requirements;

/// <summary>Measures requirements that are made of others.</summary>
public sealed class LogicChecker : IRequirementChecker
{
    private RequirementChecker _checker = null!;

    /// <summary>
    /// An empty AND is met, an empty OR is not. A NOT without a requirement isn't met either, since
    /// null counts as met.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement switch
    {
        RequirementAND { AND: var all } => all.All(_checker.Check),
        RequirementOR { OR: var some } => some.Any(_checker.Check),
        RequirementNOT { NOT: var other } => !_checker.Check(other),
        _ => false,
    };

    [Inject]
    private void Initialize(RequirementChecker checker)
    {
        _checker = checker;
        // RequirementDISABLED falls to the default arm of Check; being installed spares it the
        // error log for a missing checker.
        checker.Install(
            this,
            typeof(RequirementAND),
            typeof(RequirementOR),
            typeof(RequirementDISABLED),
            typeof(RequirementNOT));
    }
}
