using System.Diagnostics.CodeAnalysis;

namespace Game.Requirements;

/// <summary>Hands every requirement to the checker that is installed for exactly its class.</summary>
public sealed class RequirementChecker
{
    private readonly Dictionary<Type, IRequirementChecker> _checkers = [];

    /// <summary>Lets a checker measure these classes, in the place of any other.</summary>
    public void Install(IRequirementChecker checker, params IEnumerable<Type> requirements)
    {
        foreach (var requirement in requirements)
        {
            _checkers[requirement] = checker;
        }
    }

    public void Uninstall(IRequirementChecker checker)
    {
        foreach (var requirement in _checkers.Keys.Where(requirement => _checkers[requirement] == checker).ToList())
        {
            _checkers.Remove(requirement);
        }
    }

    /// <summary>Whether it is met. None is always met; one that can't be measured never is.</summary>
    public bool Check(IRequirement? requirement)
    {
        if (requirement is null)
        {
            return true;
        }

        if (!_checkers.TryGetValue(requirement.GetType(), out var checker))
        {
            Log.Error($"[RequirementChecker] {requirement} check failed: Checker not found!");
            return false;
        }

        try
        {
            return checker.Check(requirement);
        }
        catch (Exception error)
        {
            Log.Error($"[RequirementChecker] {requirement} check failed: {error}");
            return false;
        }
    }

    public bool Check(IEnumerable<IRequirement?> requirements) => Test(requirements) is null;

    public bool Check(IEnumerable<IRequirement?> requirements, [NotNullWhen(false)] out IRequirement? failed)
    {
        failed = Test(requirements);
        return failed is null;
    }

    /// <summary>The first one that is not met, or null.</summary>
    public IRequirement? Test(IEnumerable<IRequirement?> requirements) =>
        requirements.FirstOrDefault(requirement => !Check(requirement));
}
