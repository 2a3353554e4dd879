using Engine.Assets;
using Game.Requirements;

namespace Game.Merge.Configs;

/// <summary>What the player must have done before a view offers itself. One without a requirement does so at once.</summary>
public sealed class ViewRequirements : ConfigAsset
{
    public IRequirement? MergeButton { get; private init; }

    public IRequirement? MergeButtonAtHome { get; private init; }

    /// <summary>Also for the way to the other island that lies beside the map.</summary>
    public IRequirement? MapButton { get; private init; }

    public IRequirement? MapButtonAtHome { get; private init; }

    public IRequirement? JournalButton { get; private init; }

    /// <summary>While it passes, tutorials hear of searches in the journal.</summary>
    public IRequirement? JournalTutorial { get; private init; }

    /// <summary>While it passes, a hand shows how several things are given to an object of the map.</summary>
    public IRequirement? ComplexTooltipTutorial { get; private init; }

    /// <summary>While it passes, the hand's first coming is reported.</summary>
    public IRequirement? ComplexTooltipTutorialEvent { get; private init; }

    /// <summary>While it passes, workshops finish for nothing at any time. Without one they never do.</summary>
    public IRequirement? FreeCrafting { get; private init; }
}
