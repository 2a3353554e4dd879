/*
 * Answers RequirementEntityExist by asking the current expedition's map for entities that match
 * the requirement's tag selector, and registers itself for that type with the RequirementChecker
 * on injection.
 */
using Engine.Assets;
using Game.Core;
using Game.Expedition;
using Game.Meta;
using Game.Tags;

namespace Game.Requirements;

/// <summary>Met when something with certain tags stands on the map, whether or not anybody can get there.</summary>
public sealed class RequirementEntityExist : IRequirement
{
    [Needed]
    private readonly ITagSelector _tagSelector = null!;

    public ITagSelector TagSelector => _tagSelector;
}

[RequirementChecker(typeof(CoreState), typeof(MetaState))]
public sealed class EntityChecker : IRequirementChecker
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    /// <summary>
    /// One match is enough, and a requirement of another type gives false. Model and Map must be
    /// set before this is asked.
    /// </summary>
    public bool Check(IRequirement requirement) => requirement is RequirementEntityExist { TagSelector: var selector }
        && Context.Model!.Map!.GetEntities(selector, isReachable: false).Any();

    [Inject]
    private void Install(RequirementChecker checker) => checker.Install(this, typeof(RequirementEntityExist));
}
