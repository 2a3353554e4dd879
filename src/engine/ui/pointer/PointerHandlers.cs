namespace Engine.Ui;

/// <summary>Told when a finger comes down on the element.</summary>
public interface IPointerDown
{
    /// <summary>The finger came down.</summary>
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Told when the finger that came down on the element is lifted, wherever that is, or begins to drag another.</summary>
public interface IPointerUp
{
    /// <summary>The press has ended.</summary>
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Told when a finger came down on the element and was lifted there without dragging.</summary>
public interface IPointerClick
{
    /// <summary>The element was clicked.</summary>
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Told when a finger that is down comes over the element or something in it.</summary>
public interface IPointerEnter
{
    /// <summary>The finger is over the element now.</summary>
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>Told when a finger leaves the element, also by being lifted.</summary>
public interface IPointerExit
{
    /// <summary>The finger is no longer over the element.</summary>
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>Told when a finger that came down on the element, or in it, begins to move.</summary>
public interface IBeginDrag
{
    /// <summary>The drag begins.</summary>
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>Told of every movement of a drag that began on the element, wherever the finger is.</summary>
public interface IDrag
{
    /// <summary>The finger moved.</summary>
    void OnDrag(PointerEvent pointer);
}

/// <summary>Told when a drag that began on the element is over.</summary>
public interface IEndDrag
{
    /// <summary>The drag has ended.</summary>
    void OnEndDrag(PointerEvent pointer);
}

/// <summary>Told when the wheel turns while the mouse is over the element.</summary>
public interface IPointerWheel
{
    /// <summary>The wheel was turned; away from the player is positive.</summary>
    void OnPointerWheel(float steps);
}

/// <summary>Told when the player confirms with the keyboard, if the element was the last one pressed.</summary>
public interface ISubmit
{
    /// <summary>The Enter key went down.</summary>
    void OnSubmit();
}
