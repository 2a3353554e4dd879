using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Something to see on the canvas: a picture, a text. It fills the rectangle of its object.</summary>
public abstract class Graphic : Component, IHasColor
{
    private Color _color = Color.White;

    /// <summary>Tints the graphic; its opacity multiplies with that of the groups above.</summary>
    public Color Color
    {
        get => _color;
        set => _color = value;
    }

    /// <summary>Whether the pointer finds this graphic, or passes through it.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>The size that shows all of it, for layouts.</summary>
    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>Draws it into <see cref="RectTransform.Rect"/>; the painter uses the coordinates of its transform.</summary>
    protected internal abstract void Draw(Painter painter);
}
