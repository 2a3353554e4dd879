/*
 * Lists scenario tutorials and script tutorials apart, because TutorialManager builds a step model
 * for one and a script instance for the other.
 */
using Engine.Assets;

namespace Game.Tutorial;

/// <summary>What a location teaches.</summary>
public sealed class TutorialConfig : ConfigAsset
{
    private readonly List<TutorialStepConfig> _tutorials = [];
    private readonly List<TutorialScriptDescriptor> _tutorialScripts = [];

    public IReadOnlyList<TutorialStepConfig> Tutorials => _tutorials;

    public IReadOnlyList<TutorialScriptDescriptor> TutorialScripts => _tutorialScripts;
}
