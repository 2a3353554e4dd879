using System.Numerics;

namespace Game.Location.Input;

/// <summary>
/// Somebody who wants to know what hands do on the map. The first who answers true keeps it from those that come later.
/// </summary>
public interface IInputModule
{
    /// <summary>Lower ones come first.</summary>
    int Priority { get; }

    /// <param name="screenPosition">In pixels.</param>
    /// <param name="hits">What lies under the finger, the nearest to the player first.</param>
    bool TapExecute(Vector2 screenPosition, IEnumerable<SceneObject> hits);

    /// <summary>A finger came down, or was lifted; then it says no more than that.</summary>
    bool PointerPressedExecute(Vector2 screenPosition, bool pressed, IEnumerable<SceneObject> hits);

    /// <param name="delta">How far the finger went on the map since it was last heard of.</param>
    /// <param name="worldPosition">The point of the map under it.</param>
    /// <param name="screenPosition">In pixels.</param>
    bool DragExecute(Vector2 delta, Vector3 worldPosition, Vector2 screenPosition);

    void Tick();

    /// <summary>Input is locked: whatever has begun is over.</summary>
    void Reset();
}
