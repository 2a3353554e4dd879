using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Makes its object as large as the content asks: a label as long as its text, a list as high as its rows.</summary>
public sealed class ContentFitter : Component
{
    private bool _fitsWidth;
    private bool _fitsHeight;

    /// <summary>Follows the content in width.</summary>
    public bool FitsWidth
    {
        get => _fitsWidth;
        set
        {
            _fitsWidth = value;
            MarkDirty();
        }
    }

    /// <summary>Follows the content in height.</summary>
    public bool FitsHeight
    {
        get => _fitsHeight;
        set
        {
            _fitsHeight = value;
            MarkDirty();
        }
    }

    internal void Arrange(Axis axis)
    {
        if (!(axis == Axis.Horizontal ? _fitsWidth : _fitsHeight))
        {
            return;
        }

        var rect = SceneObject.Rect;
        var along = (int)axis;
        var wish = Wish.Of(rect, axis);
        if (!wish.KeepsSize)
        {
            var delta = rect.SizeDelta;
            delta[along] = wish.Preferred - (rect.Size[along] - delta[along]);
            rect.SizeDelta = delta;
        }
    }

    /// <inheritdoc/>
    protected override void OnEnable() => MarkDirty();

    private void MarkDirty()
    {
        if (SceneObject is not null)
        {
            Layouts.MarkDirty(Transform);
        }
    }
}
