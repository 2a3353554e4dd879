using System.Numerics;
using Engine.Ui;

namespace Bank.View;

/// <summary>Small tiles, two over each other. If one is left over, the first is as tall as two, so that no place stays empty.</summary>
internal sealed class PackColumns : LayoutGroup
{
    private const int Rows = 2;

    private static readonly Vector2 s_step = new(BundleView.SmallWidth + BundleView.Gap, BundleView.SmallHeight + BundleView.Gap);

    private bool IsFirstTall => Items.Count % Rows > 0;

    public override void Measure(Axis axis)
    {
        var columns = (Items.Count + 1) / Rows;
        var size = SizeOf(axis == Axis.Horizontal ? columns : Rows, axis);
        Ask(axis, new LayoutSize(size, size));
    }

    public override void Arrange(Axis axis)
    {
        for (var i = 0; i < Items.Count; i++)
        {
            var cell = IsFirstTall && i > 0 ? i + 1 : i;
            var line = axis == Axis.Horizontal ? cell / Rows : cell % Rows;
            var length = IsFirstTall && i == 0 && axis == Axis.Vertical ? Rows : 1;
            Place(Items[i], axis, line * s_step[(int)axis], SizeOf(length, axis));
        }
    }

    private static float SizeOf(int cells, Axis axis) => (cells * s_step[(int)axis]) - BundleView.Gap;
}
