using System.Numerics;
using Engine.Drawing;

namespace Game.Location.CameraControl;

/// <summary>Where the camera may go.</summary>
public sealed partial class CameraController
{
    // Less than this can't be seen.
    private const float Tolerance = 0.001f;

    private ElasticRange Sizes =>
        new(ZoomMinOrthographicSize, ZoomMaxOrthographicSize, ZoomMinPadding, ZoomMaxPadding);

    /// <summary>The places of the camera's middle from which it sees nothing beyond the map.</summary>
    private (ElasticRange X, ElasticRange Y) GetPlaces(float size)
    {
        var half = new View(Vector2.Zero, size).Area.Max;
        var (min, max) = (_map.Min + half, _map.Max - half);
        return (new(min.X, max.X, ScrollMinPadding.X, ScrollMaxPadding.X), new(min.Y, max.Y, ScrollMinPadding.Y, ScrollMaxPadding.Y));
    }

    private Vector2 ClampPosition(Vector2 position, float size)
    {
        var (x, y) = GetPlaces(size);
        return new Vector2(x.Clamp(position.X), y.Clamp(position.Y));
    }

    private Vector2 SoftClampPosition(Vector2 position, float size)
    {
        var (x, y) = GetPlaces(size);
        return new Vector2(x.SoftClamp(position.X), y.SoftClamp(position.Y));
    }

    private void PutInside()
    {
        _window = Screen.Size;
        Size = Sizes.Clamp(Size);
        Position = ClampPosition(_wish ?? Position, Size);
    }

    /// <summary>
    /// Brings a camera back that rests beyond its limits: at once when the window has another shape, else softly.
    /// </summary>
    private void Settle()
    {
        if (_x.IsRunning || _y.IsRunning || _size.IsRunning)
        {
            return;
        }

        if (_window != Screen.Size)
        {
            PutInside();
        }
        else if (Vector2.DistanceSquared(ClampPosition(Position, Size), Position) > Tolerance * Tolerance
            || MathF.Abs(Sizes.Clamp(Size) - Size) > Tolerance)
        {
            Release(Vector2.Zero);
        }
    }
}
