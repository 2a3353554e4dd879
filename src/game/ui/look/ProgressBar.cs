using System.Numerics;
using Engine.Text;

namespace Game.Look;

/// <summary>A bar that fills from the left, with room for a text on it.</summary>
public sealed class ProgressBar : Component
{
    private float _value;

    /// <summary>The share that is full, from 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            _value = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    }

    /// <summary>What is written on the bar, as "7 / 10".</summary>
    public Label Label { get; internal set; } = null!;

    internal RectTransform Fill { get; set; } = null!;

    /// <summary>Free room around the full part.</summary>
    internal float Inset { get; set; }

    /// <summary>The length below which the full part would lose its round ends.</summary>
    internal float ShortestFill { get; set; }

    internal void ShowValue()
    {
        Fill.SceneObject.SetActive(_value > 0);
        Fill.AnchorMin = Vector2.Zero;
        Fill.AnchorMax = new Vector2(_value, 1);
        Fill.OffsetMin = new Vector2(Inset);
        Fill.OffsetMax = new Vector2(((1 - _value) * (ShortestFill + Inset)) - (_value * Inset), -Inset);
    }
}
