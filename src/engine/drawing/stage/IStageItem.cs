using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Something that is drawn as a whole at one place between back and front: a sprite, a group, a canvas.</summary>
public interface IStageItem
{
    /// <summary>Its place between back and front.</summary>
    SortingKey SortingKey { get; }

    /// <summary>Its place in the scene's tree, which decides between equal keys.</summary>
    Transform Transform { get; }

    /// <summary>Draws it. Called only while it is on the <see cref="Stage"/>.</summary>
    void Draw(Painter painter);
}
