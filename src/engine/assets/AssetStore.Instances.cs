using System.Numerics;
using Engine.Flows;
using Engine.Scenes;

namespace Engine.Assets;

public sealed partial class AssetStore
{
    /// <summary>
    /// Builds a new object from a template and puts it below a parent, or at the top of the active scene. It is active
    /// or not as its template left it. Gives none when there is no such template.
    /// </summary>
    public Flow<SceneObject?> Instantiate(
        object key, Transform? parent = null, Vector3 position = default, Vector3 euler = default, CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
        {
            return Flow.FromCanceled<SceneObject?>(token);
        }

        var instance = LoadNow<ITemplate>(key)?.Build();
        if (instance is not null)
        {
            Place(instance, parent, position, euler);
        }

        return Flow.FromResult(instance);
    }

    /// <summary>Destroys an instance.</summary>
    public void ReleaseInstance(SceneObject? instance) => instance?.Destroy();

    // Switched off meanwhile, so that its components find it in its place when they begin to run.
    private static void Place(SceneObject instance, Transform? parent, Vector3 position, Vector3 euler)
    {
        var isActive = instance.IsActiveSelf;
        instance.SetActive(false);
        if (parent is null)
        {
            LoadedScenes.Current.Active.Add(instance);
        }
        else
        {
            instance.Transform.SetParent(parent, keepWorldPlace: false);
        }

        instance.Transform.LocalPosition = position;
        instance.Transform.LocalEuler = euler;
        instance.SetActive(isActive);
    }
}
