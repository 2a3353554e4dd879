using System.Numerics;

namespace Engine.Ui;

public readonly partial struct Ui
{
    /// <summary>Holds the element at a point of its parent, from (0, 0) lower left to (1, 1) upper right.</summary>
    public Ui Anchor(float x, float y)
    {
        Element.Rect.AnchorMin = new Vector2(x, y);
        Element.Rect.AnchorMax = new Vector2(x, y);
        return this;
    }

    /// <summary>The element's own point that is its position, and around which it turns and grows.</summary>
    public Ui Pivot(float x, float y)
    {
        Element.Rect.Pivot = new Vector2(x, y);
        return this;
    }

    /// <summary>Distance from the anchor, to the right and up.</summary>
    public Ui At(float x, float y)
    {
        Element.Rect.AnchoredPosition = new Vector2(x, y);
        return this;
    }

    /// <summary>Width and height. A layout around the element leaves them as they are.</summary>
    public Ui Size(float width, float height)
    {
        Element.Rect.SetSize(new Vector2(width, height));
        if (Element.Transform.Parent?.SceneObject.Get<LayoutGroup>() is not null)
        {
            Element.GetOrAdd<LayoutElement>().KeepsSize = true;
        }

        return this;
    }

    /// <summary>Fills the parent, but for these distances from its edges.</summary>
    public Ui Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        var rect = Element.Rect;
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.OffsetMin = new Vector2(left, bottom);
        rect.OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>Lies along an edge of the parent, so thick, and so far from it and from both corners.</summary>
    public Ui Dock(Edge edge, float thickness, float margin = 0)
    {
        var (min, max) = edge switch
        {
            Edge.Left => (Vector2.Zero, Vector2.UnitY),
            Edge.Top => (Vector2.UnitY, Vector2.One),
            Edge.Right => (Vector2.UnitX, Vector2.One),
            _ => (Vector2.Zero, Vector2.UnitX),
        };
        var along = max - min;
        var across = Vector2.One - along;
        var outward = (min * 2) - across;
        var rect = Element.Rect;
        rect.AnchorMin = min;
        rect.AnchorMax = max;
        rect.Pivot = (along / 2) + (min * across);
        rect.SizeDelta = (across * thickness) - (along * margin * 2);
        rect.AnchoredPosition = outward * across * -margin;
        return this;
    }

    /// <summary>Grows or shrinks the element around its pivot.</summary>
    public Ui Scale(float scale)
    {
        Element.Rect.LocalScale = new Vector3(scale, scale, 1);
        return this;
    }

    /// <summary>Turns the element around its pivot; positive degrees turn left.</summary>
    public Ui Turn(float degrees)
    {
        Element.Rect.LocalEuler = new Vector3(0, 0, degrees);
        return this;
    }
}
