using System.Numerics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// One finger from coming down to being lifted. Whoever was told of a beginning is told of the end, also when its
/// object was switched off meanwhile.
/// </summary>
internal sealed class Press(int id, Vector2 position)
{
    // Ten pixels in a window 900 high: less is an unsteady hand.
    private const float DragDistance = 17;

    private readonly PointerEvent _event = new(id, position);
    private readonly List<SceneObject> _entered = [];
    private SceneObject? _pressed;
    private SceneObject? _dragged;
    private bool _isDragging;
    private bool _isOver;

    public int Id => _event.Id;

    /// <summary>True when the finger does nothing until it is lifted, here or on the map.</summary>
    public bool IsIgnored { get; private set; }

    public void Ignore()
    {
        IsIgnored = true;
        _isOver = true;
    }

    /// <summary>The finger came down on an element, or beside all of them.</summary>
    public void Begin(SceneObject? under)
    {
        _event.Under = under;
        _pressed = FindPressed(_event.Under);
        _dragged = PointerDispatch.FindHandler(_event.Under, static c => c is IBeginDrag or IDrag or IEndDrag);
        EnterUnder();
        PointerDispatch.Tell<IPointerDown, PointerEvent>(_pressed, _event, static (h, e) => h.OnPointerDown(e));
    }

    public void Move(Vector2 position, SceneObject? under)
    {
        if (_isOver)
        {
            return;
        }

        var hasMoved = position != _event.Position;
        _event.Position = position;
        _event.Under = under;
        EnterUnder();
        if (hasMoved && _dragged is not null && !_isOver)
        {
            Drag();
        }
    }

    /// <summary>The finger was lifted.</summary>
    public void End()
    {
        if (_isOver)
        {
            return;
        }

        _isOver = true;
        var isClick = !_isDragging && _pressed is not null && ReferenceEquals(FindPressed(_event.Under), _pressed);
        TellUp();
        if (isClick)
        {
            PointerDispatch.Tell<IPointerClick, PointerEvent>(_pressed, _event, static (h, e) => h.OnPointerClick(e));
        }

        TellEndDrag();
        Leave(0);
    }

    /// <summary>
    /// Ends the press without a click. The elements under the finger are left first, so that nothing is dropped on them.
    /// </summary>
    public void Cancel()
    {
        if (_isOver)
        {
            return;
        }

        _isOver = true;
        _event.Under = null;
        Leave(0);
        TellUp();
        TellEndDrag();

        // The finger may stay down for long after these are gone.
        _pressed = null;
        _dragged = null;
    }

    /// <summary>Who hears of a press on an element.</summary>
    public static SceneObject? FindPressed(SceneObject? under) =>
        PointerDispatch.FindHandler(under, static c => c is IPointerDown or IPointerUp or IPointerClick);

    private void Drag()
    {
        if (!_isDragging)
        {
            var distance = (_event.Position - _event.PressPosition) / CanvasSpace.PixelsPerUnit;
            if (distance.Length() < DragDistance)
            {
                return;
            }

            _isDragging = true;
            if (!ReferenceEquals(_pressed, _dragged))
            {
                TellUp();
                _pressed = null;
            }

            PointerDispatch.Tell<IBeginDrag, PointerEvent>(_dragged, _event, static (h, e) => h.OnBeginDrag(e));
            if (_isOver)
            {
                return;
            }
        }

        PointerDispatch.Tell<IDrag, PointerEvent>(_dragged, _event, static (h, e) => h.OnDrag(e));
    }

    private void TellUp() =>
        PointerDispatch.Tell<IPointerUp, PointerEvent>(_pressed, _event, static (h, e) => h.OnPointerUp(e));

    private void TellEndDrag()
    {
        if (_isDragging)
        {
            PointerDispatch.Tell<IEndDrag, PointerEvent>(_dragged, _event, static (h, e) => h.OnEndDrag(e));
        }
    }

    // Entered objects are kept from the outermost inward, as they lie above each other in the tree.
    private void EnterUnder()
    {
        var under = _event.Under;
        if (ReferenceEquals(_entered.Count > 0 ? _entered[^1] : null, under))
        {
            return;
        }

        var shared = 0;
        while (shared < _entered.Count && IsWithin(under, _entered[shared]))
        {
            shared++;
        }

        Leave(shared);
        for (var place = under?.Transform; place is not null; place = place.Parent)
        {
            if (shared > 0 && ReferenceEquals(place.SceneObject, _entered[shared - 1]))
            {
                break;
            }

            _entered.Insert(shared, place.SceneObject);
        }

        // A handler may end the press, and then nothing is entered any more.
        for (var i = _entered.Count - 1; i >= shared && i < _entered.Count; i--)
        {
            PointerDispatch.Tell<IPointerEnter, PointerEvent>(_entered[i], _event, static (h, e) => h.OnPointerEnter(e));
        }
    }

    private void Leave(int keep)
    {
        while (_entered.Count > keep)
        {
            var left = _entered[^1];
            _entered.RemoveAt(_entered.Count - 1);
            PointerDispatch.Tell<IPointerExit, PointerEvent>(left, _event, static (h, e) => h.OnPointerExit(e));
        }
    }

    private static bool IsWithin(SceneObject? inner, SceneObject outer)
    {
        for (var place = inner?.Transform; place is not null; place = place.Parent)
        {
            if (ReferenceEquals(place.SceneObject, outer))
            {
                return true;
            }
        }

        return false;
    }
}
