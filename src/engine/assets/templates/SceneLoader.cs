using Engine.Flows;
using Engine.Injection;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>Puts one scene in the place of another. Its services live below those of the application.</summary>
public sealed class SceneLoader(Container application)
{
    /// <summary>
    /// Builds a scene and puts it in the place of the loaded one, whose objects and services end before those of the
    /// new one begin. When it can't be built, the flow fails and the old scene stays.
    /// </summary>
    public Flow Load(string address)
    {
        try
        {
            LoadNow(address);
            return Flow.Completed;
        }
        catch (Exception error)
        {
            return Flow.FromException(error);
        }
    }

    private void LoadNow(string address)
    {
        var template = AssetStore.Current.LoadNow<SceneTemplate>(address)
            ?? throw new InvalidOperationException($"There is no scene '{address}'.");
        var scene = new Scene(address, isAsleep: true);
        var container = new Container(application);
        try
        {
            template.Build(scene);
            template.Install(container, scene);
        }
        catch
        {
            scene.Clear();
            container.Dispose();
            throw;
        }

        var old = LoadedScenes.Current.Container;
        LoadedScenes.Current.Replace(scene, container);
        old?.Dispose();

        template.Enter(container);
        container.Start();
        foreach (var root in scene.Roots.ToArray())
        {
            container.InjectTree(root.SceneObject);
        }

        scene.Wake();
    }
}
