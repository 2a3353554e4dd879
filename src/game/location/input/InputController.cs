using System.Numerics;
using Core.Common;
using Core.Common.Components;
using Engine.Input;
using Engine.Ui;
using Game.Location.CameraControl;
using Game.UI;

namespace Game.Location.Input;

/// <summary>
/// Gives what hands do on the map to the camera, and to the <see cref="IInputModule"/>s of those who live on it. A finger
/// that comes down on the canvas is none of the map's business until it is lifted.
/// </summary>
public sealed class InputController : ITick, ILateTick, IEventListener, IDisposable
{
    private readonly GestureDetector _gestures;
    private readonly LocationInputSettings _settings;
    private readonly IInputModule[] _modules;
    private bool _inputLocked;
    private bool _initialized;
    private bool _disposed;
    private Vector3 _previousWorldPosition;

    public InputController(IEnumerable<IInputModule> modules, LocationInputSettings settings)
    {
        _modules = [.. modules.OrderBy(module => module.Priority)];
        _settings = settings;
        _gestures = new GestureDetector(settings) { Follows = IsMeantForMap };
        _gestures.FingerDown += OnFingerDown;
        _gestures.FingerUp += OnFingerUp;
        _gestures.Click += OnClick;
        _gestures.DragStart += OnDragStart;
        _gestures.DragUpdate += OnDragUpdate;
        _gestures.DragStop += () => CameraController.EndDrag();
        _gestures.PinchStart += OnPinchStart;
        _gestures.PinchUpdate += (a, b) => CameraController.UpdateZoom(a, b);
        _gestures.PinchStop += () => CameraController.EndZoom();
    }

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    /// <summary>Whether the map takes no input now. Locking it ends whatever a hand is doing there.</summary>
    public bool InputLocked
    {
        get => _inputLocked || EventSystemContainer.Instance is { Counter: > 0 };
        set
        {
            if (value && !_inputLocked)
            {
                CameraController.Reset();
                foreach (var module in _modules)
                {
                    module.Reset();
                }
            }

            _inputLocked = value;
        }
    }

    /// <summary>Whether the mouse or a finger is on the canvas now.</summary>
    public static bool IsPointerOverUI
    {
        get
        {
            var input = InputState.Current;
            return CheckPositionOverUI(input.MousePosition)
                || input.Touches.Any(touch => CheckPositionOverUI(touch.Position));
        }
    }

    [Inject]
    public CameraController CameraController { get; private set; } = null!;

    [Inject(Optional = true)]
    private UITutorialLocker? UITutorialLocker { get; set; }

    /// <summary>From now on hands can move the map.</summary>
    public void Initialize()
    {
        ClearState();
        _initialized = true;
    }

    /// <summary>Ends what a hand is doing as if it had let go.</summary>
    [EventHandler(ApplicationEventSignal.UNFOCUS)]
    public void ClearState()
    {
        CameraController.EndDrag();
        CameraController.EndZoom();
    }

    public void Tick()
    {
        if (!_initialized)
        {
            return;
        }

        if (InputLocked)
        {
            // Or the map would jump to the finger as soon as it may.
            CameraController.Reset();
        }

        _gestures.Detect(InputState.Current.Touches);
        foreach (var module in _modules)
        {
            module.Tick();
        }
    }

    public void LateTick()
    {
        var wheel = InputState.Current.Wheel;
        if (wheel != 0 && _initialized && !InputLocked && !CheckPositionOverUI(InputState.Current.MousePosition))
        {
            CameraController.SetZoom(-MathF.Sign(wheel) * _settings.MouseWheelZoomPerScroll, InputState.Current.MousePosition);
        }
    }

    public void Dispose() => (_disposed, _initialized) = (true, false);

    /// <summary>The point of the map under the mouse.</summary>
    public Vector3 GetWorldPosition() => CameraController.GetWorldPosition(InputState.Current.MousePosition);

    /// <summary>Whether something on the canvas would catch a finger here. A <see cref="UIRaycastBlock"/> lets it through.</summary>
    private static bool CheckPositionOverUI(Vector2 screenPosition)
    {
        var frontmost = Canvases.Current.FindAt(screenPosition);
        return frontmost is not null && frontmost.SceneObject.Get<UIRaycastBlock>() is null;
    }

    private static bool IsMeantForMap(Touch touch) =>
        !PointerEvents.Current.Ignores(touch.Id) && !CheckPositionOverUI(touch.Position);

    private void OnFingerDown(Vector2 screenPosition)
    {
        if (!InputLocked)
        {
            var hits = GetHits(screenPosition);
            Offer(module => module.PointerPressedExecute(screenPosition, true, hits));
        }
    }

    private void OnFingerUp() => Offer(module => module.PointerPressedExecute(Vector2.Zero, false, []));

    private void OnClick(Vector2 screenPosition)
    {
        // What was under the finger when it came down may have gone since, and something else have come.
        if (CheckPositionOverUI(screenPosition))
        {
            return;
        }

        if (_inputLocked)
        {
            // A lesson's doing: the player hears why nothing answers, as from any button.
            UITutorialLocker?.ShowTutorialAlert();
        }
        else if (!InputLocked)
        {
            var hits = GetHits(screenPosition);
            Offer(module => module.TapExecute(screenPosition, hits));
        }
    }

    private void OnDragStart(Vector2 screenPosition)
    {
        if (!InputLocked)
        {
            _previousWorldPosition = CameraController.GetWorldPosition(screenPosition);
            CameraController.BeginDrag(screenPosition);
        }
    }

    private void OnDragUpdate(Vector2 screenPosition)
    {
        if (InputLocked)
        {
            return;
        }

        var world = CameraController.GetWorldPosition(screenPosition);
        var delta = world - _previousWorldPosition;
        _previousWorldPosition = world;
        if (!Offer(module => module.DragExecute(new Vector2(delta.X, delta.Y), world, screenPosition)))
        {
            CameraController.UpdateDrag(screenPosition);
        }
    }

    private void OnPinchStart(Vector2 a, Vector2 b)
    {
        if (!InputLocked)
        {
            CameraController.BeginZoom(a, b);
        }
    }

    private IEnumerable<SceneObject> GetHits(Vector2 screenPosition) =>
        RaycastUtility.GetWorldObjects(CameraController.GetWorldPosition(screenPosition));

    /// <summary>Whether one of the modules took it.</summary>
    private bool Offer(Func<IInputModule, bool> action) => Array.Exists(_modules, module => action(module));
}
