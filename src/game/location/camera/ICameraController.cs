using System.Numerics;

namespace Game.Location.CameraControl;

public interface ICameraController
{
    /// <summary>Where a point of the map is seen: (0, 0) is the lower left corner of the screen, (1, 1) the upper right.</summary>
    Vector3 GetViewportPosition(Vector3 worldPosition);
}
