/*
 * Holds an amount and the total it is measured against, and writes both into a label as rich text,
 * such as "3/5". Setting either number goes through Setup, which stores the pair and redraws; a
 * label or colour set later shows only with the next such call.
 */
using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Shows how many the player has of how many are needed, in a colour that tells whether they are enough.</summary>
public sealed class RequiredCounterView : Component
{
    private int _current;
    private int _total;

    public Label? AmountText { get; set; }

    public Color NotEnoughColor { get; set; } = Color.White;

    public Color EnoughColor { get; set; } = Color.White;

    public Color TotalColor { get; set; } = Color.White;

    public int Current
    {
        get => _current;
        set => Setup(value, _total);
    }

    public int Total
    {
        get => _total;
        set => Setup(_current, value);
    }

    public void Setup(int current, int total)
    {
        (_current, _total) = (current, total);
        if (AmountText is not null)
        {
            // Reaching the total is enough: 5 of 5 takes EnoughColor, 4 of 5 NotEnoughColor.
            var color = current < total ? NotEnoughColor : EnoughColor;
            AmountText.Text =
                $"<color={color.ToHexString()}>{current}</color><color={TotalColor.ToHexString()}>/{total}</color>";
        }
    }
}
