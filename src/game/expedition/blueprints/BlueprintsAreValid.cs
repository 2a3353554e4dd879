/*
 * Validates each distinct EntityConfig in the content and reports a failure for each that throws
 * InvalidOperationException, so that one bad blueprint doesn't keep the rest from being checked.
 */
using Engine.Assets;

namespace Game.Expedition.Blueprints;

/// <summary>Finds blueprints whose objects wouldn't do what their designer meant.</summary>
public sealed class BlueprintsAreValid : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var blueprint in content.Find<EntityConfig>().Select(found => found.Value).Distinct())
        {
            try
            {
                // Stops at its first fault, so a blueprint with several shows one per check.
                blueprint.Validate();
            }
            catch (InvalidOperationException fault)
            {
                content.Fail(blueprint.ToString(), $"EntityConfig '{blueprint.AssetName}' is invalid: {fault.Message}");
            }
        }
    }
}
