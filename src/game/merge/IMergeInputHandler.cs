using Engine.Ui;
using Game.Merge.UI;

namespace Game.Merge;

/// <summary>Is told what a finger does on the cells of the board.</summary>
public interface IMergeInputHandler
{
    void OnPointerDown(MergeBoardCell cell, PointerEvent pointer);

    void OnPointerUp(MergeBoardCell cell, PointerEvent pointer);

    void OnPointerEnter(MergeBoardCell cell, PointerEvent pointer);

    void OnPointerExit(MergeBoardCell cell, PointerEvent pointer);

    void OnBeginDrag(MergeBoardCell cell, PointerEvent pointer);

    void OnDrag(MergeBoardCell cell, PointerEvent pointer);

    void OnEndDrag(MergeBoardCell cell, PointerEvent pointer);
}
