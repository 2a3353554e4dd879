using Engine.Assets;

namespace Game.Location.Input;

/// <summary>What tells one gesture on the map from another.</summary>
public sealed class LocationInputSettings : ConfigAsset
{
    private readonly float _clickDurationThreshold = 0.7f;
    private readonly float _dragStartDistanceThresholdRelative = 0.05f;
    private readonly bool _longTapStartsDrag = true;
    private readonly float _mouseWheelZoomPerScroll = 1;

    /// <summary>A finger that stays down for longer doesn't tap.</summary>
    public float ClickDurationThreshold => _clickDurationThreshold;

    /// <summary>How far a finger moves before it drags, as a share of the screen.</summary>
    public float DragStartDistanceThresholdRelative => _dragStartDistanceThresholdRelative;

    /// <summary>Whether a finger that has been down for long enough drags without having moved.</summary>
    public bool LongTapStartsDrag => _longTapStartsDrag;

    /// <summary>By how much one step of the wheel changes the camera's size.</summary>
    public float MouseWheelZoomPerScroll => _mouseWheelZoomPerScroll;
}
