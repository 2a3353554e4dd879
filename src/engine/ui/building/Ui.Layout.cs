using System.Numerics;
using Engine.Drawing;

namespace Engine.Ui;

public readonly partial struct Ui
{
    /// <summary>Puts the children side by side. Say it before adding them.</summary>
    public Ui Horizontal(float spacing = 0, Insets padding = default, Align align = Align.Center, bool stretch = false) =>
        Line(Axis.Horizontal, spacing, padding, align, stretch);

    /// <summary>Puts the children below each other. Say it before adding them.</summary>
    public Ui Vertical(float spacing = 0, Insets padding = default, Align align = Align.Center, bool stretch = false) =>
        Line(Axis.Vertical, spacing, padding, align, stretch);

    /// <summary>Puts the children into cells, as many in a row as fit unless <paramref name="columns"/> says how many.</summary>
    public Ui Grid(
        float cellWidth,
        float cellHeight,
        float spacing = 0,
        int columns = 0,
        Insets padding = default,
        Align align = Align.UpperLeft)
    {
        var grid = Element.GetOrAdd<GridLayout>();
        grid.CellSize = new Vector2(cellWidth, cellHeight);
        grid.Spacing = new Vector2(spacing);
        grid.Padding = padding;
        grid.Align = align;
        grid.Constraint = columns > 0 ? GridConstraint.Columns : GridConstraint.None;
        grid.ConstraintCount = columns;
        return this;
    }

    /// <summary>Takes a share of the room that the layout around it has left.</summary>
    public Ui Flexible(float width = 0, float height = 0)
    {
        var element = Element.GetOrAdd<LayoutElement>();
        element.Width = width > 0 ? new LayoutSize(Min: 0, Preferred: 0, Flexible: width) : element.Width;
        element.Height = height > 0 ? new LayoutSize(Min: 0, Preferred: 0, Flexible: height) : element.Height;
        return this;
    }

    /// <summary>Makes the element as large as its content.</summary>
    public Ui Fit(bool width = true, bool height = true)
    {
        var fitter = Element.GetOrAdd<ContentFitter>();
        fitter.FitsWidth = width;
        fitter.FitsHeight = height;
        return this;
    }

    /// <summary>The layout around the element passes it over.</summary>
    public Ui Floating()
    {
        Element.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        return this;
    }

    private Ui Line(Axis direction, float spacing, Insets padding, Align align, bool stretch)
    {
        var line = Element.GetOrAdd<LineLayout>();
        line.Direction = direction;
        line.Spacing = spacing;
        line.Padding = padding;
        line.Align = align;
        line.StretchesItems = stretch;
        return this;
    }
}
