using Engine.Injection;
using Engine.Scenes;

namespace Engine.Assets;

/// <summary>
/// Describes a scene: its objects and its services. It serves every visit, so it keeps nothing of one. Give it an
/// address with <see cref="TemplateAttribute"/>.
/// </summary>
public abstract class SceneTemplate
{
    /// <summary>Puts the objects into the scene. Nothing on them runs yet.</summary>
    public abstract void Build(Scene scene);

    /// <summary>Binds the scene's services. The objects are there already, so that components can be bound too.</summary>
    public virtual void Install(Container container, Scene scene)
    {
    }

    /// <summary>The old scene is gone, and the services of this one are about to start.</summary>
    public virtual void Enter(Container container)
    {
    }
}
