using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// Shows a picture, stretched as its borders say; without one, a plain rectangle of its colour.
/// </summary>
public sealed class Image : Graphic
{
    private float _fillAmount = 1;

    /// <summary>The picture; none for a plain rectangle.</summary>
    public Picture? Picture { get; set; }

    /// <summary>What else becomes of the picture's colours; usually nothing.</summary>
    public Material? Material { get; set; }

    /// <summary>Shows the whole picture undistorted in the middle of the rectangle.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>The share of the image that is shown, from 0 to 1, as in a bar.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set => _fillAmount = Math.Clamp(value, 0, 1);
    }

    /// <summary>The edge at which a partly shown image begins.</summary>
    public Edge FillFrom { get; set; } = Edge.Left;

    /// <summary>Makes the rectangle as large as the picture.</summary>
    public void SetNativeSize()
    {
        if (Picture is not null)
        {
            SceneObject.Rect.SetSize(Picture.Size);
        }
    }

    /// <inheritdoc/>
    protected internal override void Draw(Painter painter)
    {
        if (_fillAmount <= 0)
        {
            return;
        }

        var area = Area();
        if (_fillAmount < 1)
        {
            painter.PushClip(Shown(area));
        }

        if (Picture is null)
        {
            painter.Fill(area, Color);
        }
        else
        {
            painter.Draw(Picture, area, Color, Material);
        }

        if (_fillAmount < 1)
        {
            painter.PopClip();
        }
    }

    private Bounds Area()
    {
        var rect = SceneObject.Rect.Rect;
        if (!KeepsAspect || Picture is null)
        {
            return rect;
        }

        var scale = rect.Size / Picture.Size;
        return Bounds.FromCenter(rect.Center, Picture.Size * Math.Min(scale.X, scale.Y));
    }

    private Bounds Shown(Bounds area)
    {
        var hidden = area.Size * (1 - _fillAmount);
        return FillFrom switch
        {
            Edge.Left => area with { Max = area.Max - new Vector2(hidden.X, 0) },
            Edge.Right => area with { Min = area.Min + new Vector2(hidden.X, 0) },
            Edge.Bottom => area with { Max = area.Max - new Vector2(0, hidden.Y) },
            _ => area with { Min = area.Min + new Vector2(0, hidden.Y) },
        };
    }
}
