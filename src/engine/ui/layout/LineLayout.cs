namespace Engine.Ui;

/// <summary>
/// Puts the items side by side or below each other. Each is as large as its content asks, and keeps its size when it
/// asks for nothing; room that is left goes to the flexible ones.
/// </summary>
public sealed class LineLayout : LayoutGroup
{
    private readonly List<Wish> _wishes = [];
    private Axis _direction;
    private float _spacing;
    private bool _stretchesItems;

    /// <summary>Side by side, or below each other.</summary>
    public Axis Direction
    {
        get => _direction;
        set => Set(ref _direction, value);
    }

    /// <summary>Distance between neighbours.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Makes the items of a column as wide, and those of a row as high, as the layout itself.</summary>
    public bool StretchesItems
    {
        get => _stretchesItems;
        set => Set(ref _stretchesItems, value);
    }

    /// <inheritdoc/>
    public override void Measure(Axis axis)
    {
        ReadWishes(axis);
        float min = 0;
        float preferred = 0;
        float flexible = 0;
        foreach (var wish in _wishes)
        {
            min = axis == _direction ? min + wish.Min : Math.Max(min, wish.Min);
            preferred = axis == _direction ? preferred + wish.Preferred : Math.Max(preferred, wish.Preferred);
            flexible = Math.Max(flexible, wish.Flexible);
        }

        var around = PaddingAlong(axis) + (axis == _direction ? Gaps : 0);
        Ask(axis, new LayoutSize(min + around, preferred + around, flexible));
    }

    /// <inheritdoc/>
    public override void Arrange(Axis axis)
    {
        ReadWishes(axis);
        if (axis == _direction)
        {
            ArrangeAlong(axis);
        }
        else
        {
            ArrangeAcross(axis);
        }
    }

    private float Gaps => Math.Max(0, Items.Count - 1) * _spacing;

    private void ReadWishes(Axis axis)
    {
        _wishes.Clear();
        for (var i = 0; i < Items.Count; i++)
        {
            _wishes.Add(Wish.Of(Items[i], axis));
        }
    }

    private void ArrangeAlong(Axis axis)
    {
        float min = 0;
        float preferred = 0;
        float flexible = 0;
        foreach (var wish in _wishes)
        {
            min += wish.Min;
            preferred += wish.Preferred;
            flexible += wish.Flexible;
        }

        var room = Rect.Size[(int)axis] - PaddingAlong(axis) - Gaps;
        var surplus = Math.Max(0, room - preferred);
        var towardsPreferred = preferred > min ? Math.Clamp((room - min) / (preferred - min), 0, 1) : 1;
        var used = flexible > 0 ? Math.Max(room, preferred) : min + ((preferred - min) * towardsPreferred);
        var position = StartOf(used + Gaps, axis);
        for (var i = 0; i < _wishes.Count; i++)
        {
            var wish = _wishes[i];
            var size = wish.Min + ((wish.Preferred - wish.Min) * towardsPreferred);
            if (flexible > 0)
            {
                size += surplus * wish.Flexible / flexible;
            }

            Place(Items[i], axis, position, wish.KeepsSize ? null : size);
            position += size + _spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = Rect.Size[(int)axis] - PaddingAlong(axis);
        for (var i = 0; i < _wishes.Count; i++)
        {
            var wish = _wishes[i];
            var size = _stretchesItems || wish.Flexible > 0
                ? Math.Max(wish.Min, room)
                : Math.Clamp(room, wish.Min, wish.Preferred);
            Place(Items[i], axis, StartOf(size, axis), wish.KeepsSize && !_stretchesItems ? null : size);
        }
    }
}
