/*
 * Holds one request to the camera, put together by chained calls and carried out by
 * CameraController.PlayAnimationAsync. A value with a Use flag counts only while that flag is
 * true; otherwise the controller takes one second, Ease.InOutQuad and the present size. Each
 * chained call changes this same object and returns it, so a request kept for reuse keeps its
 * earlier choices.
 */
using System.Numerics;
using Engine.Motion;

namespace Game.Location.CameraControl;

/// <summary>What the camera is asked to do: go somewhere, change its size, or both at once.</summary>
public sealed class CameraAnimation
{
    public bool UseZoom { get; set; }

    public bool UsePosition { get; set; }

    public bool UseCustomDuration { get; set; }

    public bool UseCustomEase { get; set; }

    public Vector3 WorldPosition { get; set; }

    public float Zoom { get; set; }

    public float CustomDuration { get; set; }

    public Ease CustomEase { get; set; }

    /// <summary>From as near as this the camera needn't move.</summary>
    public float MinimumFocusDistance { get; set; }

    public CameraAnimation ToPosition(Vector3 worldPosition)
    {
        (WorldPosition, UsePosition) = (worldPosition, true);
        return this;
    }

    public CameraAnimation WithZoom(float zoom) => WithZoom(true, zoom);

    /// <summary>
    /// False leaves value and flag alone rather than switching the zoom off: WithZoom(5) followed
    /// by WithZoom(false, 8) still zooms to 5.
    /// </summary>
    public CameraAnimation WithZoom(bool use, float zoom)
    {
        (Zoom, UseZoom) = use ? (zoom, true) : (Zoom, UseZoom);
        return this;
    }

    public CameraAnimation WithCustomDuration(float duration) => WithCustomDuration(true, duration);

    public CameraAnimation WithCustomDuration(bool use, float duration)
    {
        (CustomDuration, UseCustomDuration) = use ? (duration, true) : (CustomDuration, UseCustomDuration);
        return this;
    }

    public CameraAnimation WithCustomEase(Ease ease) => WithCustomEase(true, ease);

    public CameraAnimation WithCustomEase(bool use, Ease ease)
    {
        (CustomEase, UseCustomEase) = use ? (ease, true) : (CustomEase, UseCustomEase);
        return this;
    }

    public CameraAnimation WithMinimumFocusDistance(float distance)
    {
        // Has no flag: the default of 0 spares the move only when the camera is already at its
        // target.
        MinimumFocusDistance = distance;
        return this;
    }
}
