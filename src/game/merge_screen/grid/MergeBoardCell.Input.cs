/*
 * Passes pointer events on to InputHandler, but only those of one finger. The first finger that
 * goes down on a cell claims the static CellPointerId, which all cells share, and other fingers
 * are ignored until it is released. Lifting the finger or ending a drag releases it, after the
 * handler has been told.
 */
using Engine.Ui;

namespace Game.Merge.UI;

/// <summary>The whole board follows one finger at a time.</summary>
public sealed partial class MergeBoardCell
    : IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    public const int NO_POINTER = int.MinValue;

    private bool _dragLocked;
    /// <summary>
    /// Set only by a drag that was let through, so that a drag refused at its start sends neither
    /// moves nor an end to the handler.
    /// </summary>
    private bool _isDragged;

    /// <summary>The finger that the board follows now.</summary>
    public static int CellPointerId { get; set; } = NO_POINTER;

    /// <summary>While locked, the item can be tapped but not dragged. A drag that began before goes on to its end.</summary>
    public void LockDrag(bool locked) => _dragLocked = locked;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (CellPointerId == NO_POINTER)
        {
            CellPointerId = pointer.Id;
        }

        if (Follows(pointer))
        {
            InputHandler.OnPointerDown(this, pointer);
        }
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Follows(pointer))
        {
            InputHandler.OnPointerUp(this, pointer);
        }

        // Does nothing for a finger that the board does not follow: with 0 followed, lifting 1
        // leaves 0 in charge.
        Release(pointer);
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (Follows(pointer))
        {
            InputHandler.OnPointerEnter(this, pointer);
        }
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (Follows(pointer))
        {
            InputHandler.OnPointerExit(this, pointer);
        }
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (Follows(pointer) && !_dragLocked)
        {
            _isDragged = true;
            InputHandler.OnBeginDrag(this, pointer);
        }
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (Follows(pointer) && _isDragged)
        {
            InputHandler.OnDrag(this, pointer);
        }
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (Follows(pointer) && _isDragged)
        {
            _isDragged = false;
            InputHandler.OnEndDrag(this, pointer);
        }

        Release(pointer);
    }

    /// <summary>
    /// Having no finger counts as following, so the end of a drag still gets through when
    /// OnPointerUp has already released the finger.
    /// </summary>
    private static bool Follows(PointerEvent pointer) => CellPointerId == NO_POINTER || CellPointerId == pointer.Id;

    private static void Release(PointerEvent pointer)
    {
        if (CellPointerId == pointer.Id)
        {
            CellPointerId = NO_POINTER;
        }
    }
}
