namespace Game.Requirements;

/// <summary>
/// Says where a checker lives. Without this attribute, or without a scope, it is made once for the application; with a
/// scope, anew for each of these game states. One that isn't installed automatically is bound by its own feature.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequirementCheckerAttribute(bool autoinstall, params Type[] scope) : Attribute
{
    public RequirementCheckerAttribute(params Type[] scope)
        : this(true, scope)
    {
    }

    public bool Autoinstall { get; } = autoinstall;

    public IReadOnlyList<Type> Scope { get; } = scope;
}
