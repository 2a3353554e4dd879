using System.Numerics;
using Core.Admin.Cheat;
using Core.PlayerProfile;
using Engine.Drawing;
using Game.UI;

namespace Game.Location.CameraControl;

/// <summary>
/// Moves the camera over the map: under the player's hand, onward when they let go, and to wherever a story wants it. It
/// remembers where the player looked last.
/// </summary>
public sealed partial class CameraController : ICameraController, ICheatProvider, ITick, IDisposable
{
    // Between two saves that the camera itself asks for.
    private const double SavePause = 30;

    private readonly Momentum _momentum = new();
    private Bounds _map;
    private Vector2 _window;
    private bool _initialized;
    private double _lastSave;

    public Camera? Camera { get; private set; }

    public Transform? Transform => Camera?.Transform;

    public LocationCameraRecord? LocationCameraRecord { get; private set; }

    public CameraProfile CameraProfile => ProfileManager.Get<CameraProfile>();

    /// <summary>Where the camera will be when nothing keeps it from that.</summary>
    public Vector3 TargetWorldPosition => new(
        _scrollCancellationToken is not null ? _scrollTarget
        : _autoScroll ? NextAutoScrollPosition
        : IsInHand ? Position
        : new Vector2(_x.EndOr(Position.X), _y.EndOr(Position.Y)),
        0);

    /// <summary>The size that the camera will have then.</summary>
    public float TargetZoom =>
        _zoomCancellationToken is not null ? _zoomTarget
        : IsInHand ? Size
        : _size.EndOr(Size);

    /// <summary>Whether a hand, or somebody's story, moves it now.</summary>
    public bool IsMoving => IsInHand || IsAnimating;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    private Vector2 Position
    {
        get => Camera!.View.Center;
        set => Camera!.Transform.Position = new Vector3(value, 0);
    }

    private float Size
    {
        get => Camera!.Size;
        set => Camera!.Size = value;
    }

    private bool IsInHand => DragEnabled || ZoomEnabled;

    private bool IsAnimating => _scrollCancellationToken is not null || _zoomCancellationToken is not null;

    /// <summary>Takes over a camera, and looks where the player looked last.</summary>
    /// <param name="camera">Looks at the map.</param>
    /// <param name="map">What it may see.</param>
    /// <param name="position">Where it stands at the first visit.</param>
    /// <param name="size">Half the height of what it sees then.</param>
    public void Initialize(Camera camera, Bounds map, Vector2 position, float size)
    {
        (Camera, _map, Position, Size) = (camera, map, position, size);
        if (Context.LocationGuid is { Length: > 0 } key)
        {
            Remember(key);
        }

        PutInside();
        _momentum.Reset(Position);
        _initialized = true;
        _lastSave = Clock.Current.RealTime;
    }

    public void Tick()
    {
        if (!Camera.IsAlive())
        {
            return;
        }

        _momentum.Note(Position);
        if (IsAnimating)
        {
            return;
        }

        if (_autoScroll)
        {
            AutoScroll();
        }
        else if (!IsInHand)
        {
            GlideOn();
            Settle();
        }
    }

    public void Dispose()
    {
        _initialized = false;
        CancelScrollAnimations();
        CancelZoomAnimations();
        Camera = null;
    }

    /// <summary>The point of the map under a pixel of the screen.</summary>
    public Vector3 GetWorldPosition(Vector2 screenPosition) => new(Camera!.ScreenToWorld(screenPosition), 0);

    /// <summary>The pixel of the screen at which a point of the map is seen.</summary>
    public Vector2 GetScreenPosition(Vector3 worldPosition) =>
        Camera!.WorldToScreen(new Vector2(worldPosition.X, worldPosition.Y));

    public Vector3 GetViewportPosition(Vector2 screenPosition) => GetViewportPosition(GetWorldPosition(screenPosition));

    public Vector3 GetViewportPosition(Vector3 worldPosition) =>
        new(Camera!.WorldToViewport(new Vector2(worldPosition.X, worldPosition.Y)), worldPosition.Z);

    private void Remember(string key)
    {
        if (CameraProfile.HasLocationRecord(key))
        {
            LocationCameraRecord = CameraProfile.GetLocationRecord(key);
            (Position, Size) = (LocationCameraRecord.Position, LocationCameraRecord.Zoom);
        }
        else
        {
            LocationCameraRecord = CameraProfile.AddLocationRecord(key);
            (LocationCameraRecord.Position, LocationCameraRecord.Zoom) = (Position, Size);
        }
    }

    /// <summary>Moves the camera and tells everyone who moves with it.</summary>
    private void MoveTo(Vector2 position)
    {
        var delta = position - Position;
        (Position, _wish) = (position, null);
        Dispatcher.Dispatch(new ScrollEvent(ScrollEvent.PERFORMED, new Vector3(position, 0), new Vector3(delta, 0)));
    }

    private void SaveToProfile()
    {
        if (!_initialized || LocationCameraRecord is not { } record)
        {
            return;
        }

        var target = new Vector2(TargetWorldPosition.X, TargetWorldPosition.Y);
        if (Clock.Current.RealTime - _lastSave < SavePause)
        {
            record.Update(target, TargetZoom);
            return;
        }

        record.Position = target;
        record.Zoom = TargetZoom;
        _lastSave = Clock.Current.RealTime;
    }
}
