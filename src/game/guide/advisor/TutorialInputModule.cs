using System.Numerics;
using Game.Location.Input;

namespace Game.Expedition.Advisor;

/// <summary>Knows whether a finger is on the map, so that hands don't get in the player's way. It keeps nothing from others.</summary>
public sealed class TutorialInputModule : IInputModule
{
    public int Priority => -1;

    public bool IsPressed { get; set; }

    public bool TapExecute(Vector2 screenPosition, IEnumerable<SceneObject> hits) => false;

    public bool PointerPressedExecute(Vector2 screenPosition, bool pressed, IEnumerable<SceneObject> hits)
    {
        IsPressed = pressed;
        return false;
    }

    public bool DragExecute(Vector2 delta, Vector3 worldPosition, Vector2 screenPosition) => false;

    public void Tick()
    {
    }

    public void Reset() => IsPressed = false;
}
