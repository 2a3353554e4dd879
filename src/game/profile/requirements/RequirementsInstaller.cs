using System.Reflection;

namespace Game.Requirements;

/// <summary>
/// Binds the checkers of one scope: without a game state those of the whole application, and the
/// <see cref="RequirementChecker"/> itself.
/// </summary>
public sealed class RequirementsInstaller(Type? state = null) : Installer
{
    public RequirementsInstaller()
        : this(null)
    {
    }

    public override void Install()
    {
        if (state is null)
        {
            Container.Add<RequirementChecker>();
        }

        foreach (var checker in typeof(IRequirementChecker).Assembly.GetTypes().Where(BelongsHere))
        {
            Container.Add(checker).Eager();
        }
    }

    private bool BelongsHere(Type type)
    {
        if (type.IsAbstract || !type.IsAssignableTo(typeof(IRequirementChecker)))
        {
            return false;
        }

        var attribute = type.GetCustomAttribute<RequirementCheckerAttribute>() ?? new RequirementCheckerAttribute();
        return attribute.Autoinstall && (state is null ? attribute.Scope.Count == 0 : attribute.Scope.Contains(state));
    }
}
