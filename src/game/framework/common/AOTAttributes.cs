namespace Core.Common;

/// <summary>
/// Marks classes that are made by their names, such as saved records: a build that leaves out unused code must keep them.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface)]
public sealed class AOTEnsureAttribute : Attribute;

/// <summary>Excepts something from <see cref="AOTEnsureAttribute"/>.</summary>
[AttributeUsage(
    AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Interface
    | AttributeTargets.Property | AttributeTargets.Field)]
public sealed class AOTIgnoreAttribute : Attribute;
