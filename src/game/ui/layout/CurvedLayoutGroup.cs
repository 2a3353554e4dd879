using System.Numerics;
using Engine.Ui;

namespace Core.UI.Components;

/// <summary>Puts the children into a row that bends, like cards in a hand.</summary>
public sealed class CurvedLayoutGroup : LayoutGroup
{
    private Vector3 _curveOffset;
    private Vector3 _itemAxis;
    private float _itemSize;
    private float _centerpoint = 0.5f;

    /// <summary>How far each item bends away from the row, for its distance from the centre point.</summary>
    public Vector3 CurveOffset
    {
        get => _curveOffset;
        set => Set(ref _curveOffset, value);
    }

    /// <summary>The direction of the row.</summary>
    public Vector3 ItemAxis
    {
        get => _itemAxis;
        set => Set(ref _itemAxis, value);
    }

    /// <summary>The distance between neighbours.</summary>
    public float ItemSize
    {
        get => _itemSize;
        set => Set(ref _itemSize, value);
    }

    /// <summary>Where in the row the bend turns: 0 at the first item, 1 after the last.</summary>
    public float Centerpoint
    {
        get => _centerpoint;
        set => Set(ref _centerpoint, value);
    }

    public override void Arrange(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            return;
        }

        var direction = _itemAxis.Length() > 1e-5f ? Vector3.Normalize(_itemAxis) : Vector3.Zero;
        var pivot = new Vector2((int)Align % 3, (int)Align / 3) * 0.5f;
        var place = direction * (-_itemSize * (Items.Count - 1) / 2) * new Vector3(1, 1, 0);
        for (var i = 0; i < Items.Count; i++)
        {
            // The bend adds up from item to item, so the row follows an arch.
            place += _curveOffset * (((float)i / Items.Count) - _centerpoint);
            var item = Items[i];
            item.Pivot = pivot;
            item.AnchorMin = item.AnchorMax = new Vector2(0.5f);
            item.LocalPosition = place;
            place += direction * _itemSize;
        }
    }
}
