using System.Numerics;
using Engine.Assets;
using Engine.Motion;

namespace Game.Location.CameraControl;

/// <summary>How the map's camera feels. Sizes are half the height of what it sees, in units of the world.</summary>
public sealed class CameraSettings : ConfigAsset
{
    private readonly float _pixelDragThreshold = 10;
    private readonly float _zoomDecelerationRate = 0.01f;
    private readonly float _zoomMinOrthographicSize = 3.84f;
    private readonly float _zoomMaxOrthographicSize = 19.2f;
    private readonly float _zoomMinPadding = 1;
    private readonly float _zoomMaxPadding = 1;
    private readonly float _scrollDecelerationRate = 0.01f;
    private readonly Vector2 _scrollMinPadding = new(2);
    private readonly Vector2 _scrollMaxPadding = new(2);
    private readonly float _autoscrollSpeed;
    private readonly Curve? _autoscrollProgressiveCurve;

    /// <summary>A finger that moves fewer pixels in a frame when it is lifted leaves the map at rest.</summary>
    public float PixelDragThreshold => _pixelDragThreshold;

    public float ZoomDecelerationRate => _zoomDecelerationRate;

    public float ZoomMinOrthographicSize => _zoomMinOrthographicSize;

    public float ZoomMaxOrthographicSize => _zoomMaxOrthographicSize;

    /// <summary>The elastic band before the smallest size.</summary>
    public float ZoomMinPadding => _zoomMinPadding;

    public float ZoomMaxPadding => _zoomMaxPadding;

    /// <summary>A flick comes to rest after one second divided by this.</summary>
    public float ScrollDecelerationRate => _scrollDecelerationRate;

    /// <summary>The elastic band before the left and lower rim of the map.</summary>
    public Vector2 ScrollMinPadding => _scrollMinPadding;

    public Vector2 ScrollMaxPadding => _scrollMaxPadding;

    /// <summary>Units of the world in a second, at the inner border of the zones that scroll the map.</summary>
    public float AutoscrollSpeed => _autoscrollSpeed;

    /// <summary>How much faster it gets towards the rim of the screen.</summary>
    public Curve? AutoscrollProgressiveCurve => _autoscrollProgressiveCurve;
}
