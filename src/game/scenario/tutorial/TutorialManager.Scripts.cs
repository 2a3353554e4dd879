/*
 * Keeps one live script for each descriptor and carries it from registration to completion.
 * AddScript creates it and listens to it, its Ready event leads to Run, and its Completed event
 * takes it out, after which the profile records the tutorial and the dispatcher announces it. The
 * handlers look the script up in the shared dictionary first, so a descriptor that is no longer
 * there is logged and goes no further.
 */
namespace Game.Tutorial;

/// <summary>Tutorials that are written in code.</summary>
public sealed partial class TutorialManager
{
    private readonly OrderedDictionary<TutorialScriptDescriptor, ITutorialScript> _scriptModels = [];

    /// <summary>Whether a script of this class is running.</summary>
    public bool IsActive<TScript>()
        where TScript : ITutorialScript => _scriptModels.Values.Any(script => script is TScript { IsRunning: true });

    private void AddScript(TutorialScriptDescriptor descriptor)
    {
        var script = (ITutorialScript)Container.Create(descriptor.Config!.ScriptType);
        script.Ready += OnTutorialScriptReady;
        script.Completed += OnTutorialScriptCompleted;
        script.Initialize(descriptor);
        // Registering a descriptor again disposes the earlier instance, which would otherwise live
        // on outside the dictionary.
        RemoveScript(descriptor);
        _scriptModels[descriptor] = script;
    }

    private void RemoveScript(TutorialScriptDescriptor descriptor)
    {
        // Taken out before it is disposed, so a removal that Dispose sets off finds nothing here.
        if (_scriptModels.Remove(descriptor, out var script))
        {
            script.Dispose();
        }
    }

    private void DisposeScripts()
    {
        // What one gives back may show another that it is over.
        while (_scriptModels.Count > 0)
        {
            RemoveScript(_scriptModels.GetAt(0).Key);
        }
    }

    private void OnTutorialScriptReady(TutorialScriptDescriptor descriptor)
    {
        // The handler stays attached, so a later Ready can still begin the script once tutorials
        // are switched on.
        if (!IsTutorialActive)
        {
            return;
        }

        if (!_scriptModels.TryGetValue(descriptor, out var script))
        {
            Log.Error($"[Tutorial] Script {descriptor.AssetName} instance not found");
            return;
        }

        // It begins once in a visit.
        script.Ready -= OnTutorialScriptReady;
        script.Run().SafeForget();
    }

    private void OnTutorialScriptCompleted(TutorialScriptDescriptor descriptor)
    {
        if (!_scriptModels.ContainsKey(descriptor))
        {
            Log.Error($"[Tutorial] Script {descriptor.AssetName} instance not found");
            return;
        }

        // Goes first, so that listeners to the event below no longer find the script active.
        RemoveScript(descriptor);
        Profile.CompleteTutorial(descriptor.Reference);
        Dispatcher.Dispatch(new TutorialEvent(TutorialEvent.COMPLETED, scriptDescriptor: descriptor));
        Log.Info("[Tutorial] Complete " + descriptor.AssetName);
    }
}
