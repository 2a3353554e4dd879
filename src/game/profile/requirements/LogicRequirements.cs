using Core.JsonCore.Converters;
using Engine.Assets;

namespace Game.Requirements;

/// <summary>Met when every one of them is.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementAND : IRequirement
{
    [Needed]
    private readonly List<IRequirement> _and = null!;

    public IReadOnlyList<IRequirement> AND => _and;
}

/// <summary>Met when one of them is.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementOR : IRequirement
{
    [Needed]
    private readonly List<IRequirement> _or = null!;

    public IReadOnlyList<IRequirement> OR => _or;
}

/// <summary>Met when the other one is not.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementNOT : IRequirement
{
    [Needed]
    private readonly IRequirement? _not;

    public IRequirement? NOT => _not;
}

/// <summary>Never met.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RequirementDISABLED : IRequirement
{
    public string Parameter => "DISABLED";
}
