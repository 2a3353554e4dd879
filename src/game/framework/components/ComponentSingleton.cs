using Engine.Loop;

namespace Core.Common.Components;

/// <summary>A component of which one instance lives through all changes of scene. Its object must be a root.</summary>
public abstract class ComponentSingleton<T> : Component
    where T : ComponentSingleton<T>
{
    private static T? s_instance;
    private static GameLoop? s_loop;

    /// <summary>The one instance; none before it is created and after its object is destroyed.</summary>
    public static T? Instance => s_loop == GameLoop.Current ? s_instance.OrNull() : null;

    /// <summary>Runs once, for the instance that stays.</summary>
    protected virtual void Initialize()
    {
    }

    protected override void OnCreate()
    {
        if (Instance is not null)
        {
            SceneObject.Destroy();
            return;
        }

        s_instance = (T)this;
        s_loop = GameLoop.Current;
        Initialize();
    }

    protected override void OnEnable() => LoadedScenes.Current.Persistent.Add(SceneObject);
}
