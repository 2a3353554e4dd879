/*
 * Remembers passed tutorials in two sets, one for scenarios and one for scripts, beside the
 * progress of scripts that have begun. TutorialManager asks IsCompleted before it takes a tutorial
 * in, and calls CompleteTutorial at the end, which marks the record as changed.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>The tutorials that the player has passed, and how far they are in those that go on.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class TutorialProfile : ProfileRecord
{
    [JsonProperty("_tutorials"), JsonConverter(typeof(JsonConverterHashSet<TutorialStepReference>))]
    private readonly HashSet<TutorialStepReference> _tutorials = [];

    [JsonProperty("tutorialScripts"), JsonConverter(typeof(JsonConverterHashSet<TutorialScriptReference>))]
    private readonly HashSet<TutorialScriptReference> _tutorialScripts = [];

    [JsonProperty("scriptsRecord")]
    private TutorialScriptsRecord? _scriptsRecord;

    /// <summary>
    /// Made on first use, so the field stays null until a script needs its progress.
    /// </summary>
    public TutorialScriptsRecord ScriptsRecord => _scriptsRecord ??= new TutorialScriptsRecord();

    public bool IsCompleted(TutorialStepReference tutorial) => _tutorials.Contains(tutorial);

    public bool IsCompleted(TutorialScriptReference tutorial) => _tutorialScripts.Contains(tutorial);

    public void CompleteTutorial(TutorialStepReference tutorial)
    {
        _tutorials.Add(tutorial);
        SetDirty();
    }

    public void CompleteTutorial(TutorialScriptReference tutorial)
    {
        _tutorialScripts.Add(tutorial);
        // A passed script needs no step to go on from. With no progress record yet, none is made
        // just to remove from it.
        _scriptsRecord?.Remove(tutorial);
        SetDirty();
    }
}
