/*
 * Checks whole-number ranges, whose two ends both belong to them: where a value lies, which value
 * a ratio gives, and how ranges are listed, drawn from and intersected.
 */
using Core.Common.Collections;

public sealed class RangeTests
{
    /// <summary>
    /// The ratio is (value - 2) / (5 - 2), held between 0 and 1: 3 gives 1/3, while 1 and 6 lie
    /// outside and give 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(3, 1 / 3f)]
    [InlineData(6, 1)]
    public void The_ratio_tells_how_far_a_value_lies(int value, float expected) =>
        Assert.Equal(expected, new RangeInt(2, 5).Ratio(value));

    /// <summary>
    /// The result is 2 + 3 * ratio, where a negative ratio counts as 0 but one above 1 is not
    /// capped: -1 gives 2, 0.5 gives 3.5 and so 4, and 2 gives 8.
    /// </summary>
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0.5f, 4)]
    [InlineData(2, 8)]
    public void Whole_numbers_round_to_the_nearest_and_halves_to_the_even_one(float ratio, int expected)
    {
        Assert.Equal(expected, new RangeInt(2, 5).Lerp(ratio));
        Assert.Equal(expected, new RangeLong(2, 5).Lerp(ratio));
    }

    [Fact]
    public void Every_number_is_listed_upwards_and_drawn_sooner_or_later()
    {
        // The ends may be given in either order.
        Assert.Equal([2, 3, 4, 5], new RangeInt(5, 2));

        var range = new RangeInt(2, 5);
        // With even chances, 200 draws miss a given one of four numbers with probability 0.75^200,
        // about 1 in 10^25.
        Assert.Equal([2, 3, 4, 5], Enumerable.Range(0, 200).Select(_ => range.Random()).Distinct().Order());
    }

    [Fact]
    public void Ranges_that_only_touch_do_not_intersect()
    {
        // Both ranges contain 3, yet sharing nothing but an end yields null.
        Assert.Null(new RangeInt(0, 3).Intersect(new RangeInt(3, 6)));
        Assert.Equal([3, 4], new RangeInt(0, 4).Intersect(new RangeInt(3, 6))!);
        Assert.Equal(
            "[1000000000001:1000000000007]",
            new RangeLong(0, 1000000000007).Intersect(new RangeLong(1000000000001, 2000000000000))!.ToString());
    }
}
