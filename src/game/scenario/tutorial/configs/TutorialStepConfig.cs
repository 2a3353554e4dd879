using Core.Common.Addressable;
using Core.Common.Components;
using Engine.Assets;
using Game.Requirements;
using Game.Scenario;
using Newtonsoft.Json;

namespace Game.Tutorial;

[JsonConverter(typeof(JsonConverterAssetReference<TutorialStepReference, TutorialStepConfig>))]
public sealed class TutorialStepReference(string guid) : AssetReference<TutorialStepConfig>(guid);

/// <summary>A tutorial that is a scenario. It begins when its requirement holds and its trigger fires, once in a game.</summary>
public sealed class TutorialStepConfig : AddressableConfigAsset<TutorialStepReference>
{
    private readonly bool _hard = true;
    [Needed]
    private readonly ScenarioData _scenarioData = null!;
    private readonly TutorialTrigger? _trigger;
    private readonly IRequirement? _requirement;

    /// <summary>Whether the developer menu can skip it.</summary>
    public bool Hard => _hard;

    public ScenarioData ScenarioData => _scenarioData;

    public TutorialTrigger? Trigger => _trigger;

    public IRequirement? Requirement => _requirement;
}
