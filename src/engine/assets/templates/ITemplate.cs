using Engine.Scenes;

namespace Engine.Assets;

/// <summary>Builds scene objects that are all alike. A config can be one too.</summary>
public interface ITemplate
{
    /// <summary>
    /// Builds a new object that belongs to no scene, so nothing on it runs yet. Switch it off here to hand it out
    /// inactive.
    /// </summary>
    SceneObject Build();
}
