using Core.Admin.Cheat;
using Engine.Files;

namespace Game.Tutorial;

/// <summary>The developer menu's page about tutorials.</summary>
public sealed partial class TutorialManager : ICheatProvider
{
    private string _chosenScript = "";

    public IEnumerable<CheatList> Cheats =>
    [
        new(
            "Tutorial",
            new CheatItem.Button("Skip hard step", TerminateCurrentSteps),
            new CheatItem.Button("Skip all active steps", TerminateActiveSteps),
            new CheatItem.Checkbox("Tutorial", IsTutorialActive, SetActive),
            new CheatItem.GroupH(
                new CheatItem.Dropdown(
                    _chosenScript, _scriptModels.Keys.Select(script => script.AssetName), name => _chosenScript = name),
                new CheatItem.Button("Run", RunChosenScript))),
    ];

    private static bool SetActive(bool isActive)
    {
        Preferences.Current.Set(ActivePreference, isActive ? 1 : 0);
        return isActive;
    }

    private void TerminateActiveSteps()
    {
        foreach (var config in _active.ToArray())
        {
            _models.GetValueOrDefault(config)?.Terminate();
        }
    }

    private void RunChosenScript()
    {
        if (_scriptModels.Keys.FirstOrDefault(script => script.AssetName == _chosenScript) is { } found)
        {
            OnTutorialScriptReady(found);
        }
        else
        {
            Log.Error($"Tutorial script {_chosenScript} not found");
        }
    }
}
