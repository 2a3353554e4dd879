namespace Core.Setup;

/// <summary>Says what a start-up service makes ready, and what must be ready before it begins.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SetupAttribute : Attribute
{
    public SetupID[] Grant { get; set; } = [];

    public SetupID[] Dependency { get; set; } = [];
}
