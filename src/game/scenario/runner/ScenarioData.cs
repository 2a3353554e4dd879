/*
 * Stores scenarios as assets, each an ID with its ordered steps, and finds them by ID. Scenario
 * copies the steps into its own queue, so a run leaves the asset unchanged.
 */
using Engine.Assets;

namespace Game.Scenario;

/// <summary>Something that scenarios are written in.</summary>
public interface IScenarioContainer;

/// <summary>Steps that are gone through in their order.</summary>
public sealed class ScenarioData : ConfigAsset, IScenarioContainer
{
    private readonly string _id = "";
    private readonly List<ScenarioStepData> _scenarioSteps = [];

    public string ID => _id;

    public IReadOnlyList<ScenarioStepData> ScenarioSteps => _scenarioSteps;

    public string Name => string.IsNullOrEmpty(ID) ? "Unknown scenario" : ID;
}

public sealed class ScenarioConfig : ConfigAsset
{
    private readonly List<ScenarioData> _data = [];

    public IReadOnlyList<ScenarioData> Data => _data;

    /// <summary>
    /// Null if no ID matches exactly; of duplicates, the first wins.
    /// </summary>
    public ScenarioData? Get(string id) => _data.Find(scenario => scenario.ID == id);
}
