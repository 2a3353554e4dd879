using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Something to see on the canvas: a picture, a text. It fills the rectangle of its object.</summary>
public abstract class Graphic : Component, ILayoutElement, IHasColor
{
    /// <summary>Tints the graphic; its opacity multiplies with that of the groups above.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Whether the pointer finds this graphic, or passes through it.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>When it was last switched on; see <see cref="Clock.RealTime"/>. What the player has expected has no such time.</summary>
    internal double ShownSince { get; set; }

    /// <inheritdoc/>
    public virtual int LayoutPriority => 0;

    /// <inheritdoc/>
    public virtual void Measure(Axis axis)
    {
    }

    /// <summary>The size that shows all of it; none where it is content with any.</summary>
    public virtual LayoutSize GetLayoutSize(Axis axis) => default;

    /// <summary>Draws it into <see cref="RectTransform.Rect"/>; the painter uses the coordinates of its transform.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>To be called when <see cref="GetLayoutSize"/> gives another one, so that layouts around it follow.</summary>
    protected void TellLayoutSizeChange()
    {
        if (SceneObject is not null)
        {
            Layouts.MarkDirty(Transform);
        }
    }

    /// <inheritdoc/>
    protected override void OnEnable()
    {
        ShownSince = Clock.Current.RealTime;
        TellLayoutSizeChange();
    }
}
