/*
 * Checks curves and eases by their values at chosen times: curves built from points or read from
 * JSON, and eases turned into an Easing. The expected numbers can be worked out by hand from the
 * cubic and ease formulas.
 */
using Engine.Motion;
using Newtonsoft.Json;

public class CurveTests
{
    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 2)]
    [InlineData(0.5, 4)]
    [InlineData(1, 1)]
    [InlineData(7, 1)]
    public void A_curve_goes_through_its_points_and_keeps_its_first_and_last_value_outside(float time, float value) =>
        Assert.Equal(value, new Curve((0, 2), (1, 1), (0.5f, 4)).Evaluate(time), 5);

    [Fact]
    public void A_curve_through_points_never_swings_past_them()
    {
        // Two equal points in the middle tempt a smooth curve to rise above 1 between them. The
        // small excess allowed is for rounding only.
        var curve = new Curve((0, 0), (0.2f, 1), (0.8f, 1), (1, 0));
        for (var time = 0f; time <= 1; time += 0.01f)
        {
            Assert.InRange(curve.Evaluate(time), 0, 1.00001f);
        }
    }

    [Fact]
    public void Two_points_make_a_straight_line() =>
        Assert.Equal(0.3f, new Curve((0, 0), (1, 1)).Evaluate(0.3f), 5);

    [Fact]
    public void Content_draws_a_curve_as_points_with_or_without_slopes_and_a_number_is_a_flat_one()
    {
        Assert.Equal(3, Read("3").Evaluate(0.4f));
        Assert.Equal(0.5f, Read("[[0, 0], [1, 1]]").Evaluate(0.5f), 5);
        Assert.Equal(0.5f, Read("[[0, 0, 0, 0], [1, 1, 0, 0]]").Evaluate(0.5f), 5);
        // With flat slopes the value is 3t² - 2t³, at 0.25 thus 0.1875 - 0.03125 = 0.15625.
        Assert.Equal(0.15625f, Read("[[0, 0, 0, 0], [1, 1, 0, 0]]").Evaluate(0.25f), 5);
        // The fourth number is the slope on leaving the point: 3 adds 3 · (t³ - 2t² + t) =
        // 0.421875 to the value above.
        Assert.Equal(0.578125f, Read("[[0, 0, 0, 3], [1, 1, 0, 0]]").Evaluate(0.25f), 5);
        // A point has two or four numbers, so three are refused.
        Assert.Throws<JsonSerializationException>(() => Read("[[0, 0, 1]]"));

        var drawn = new Curve((0, 0), (0.3f, 2), (1, 1));
        Assert.Equal(drawn.Keys, Read(JsonConvert.SerializeObject(drawn)).Keys);

        static Curve Read(string json) => JsonConvert.DeserializeObject<Curve>(json)!;
    }

    [Fact]
    public void Every_ease_leads_from_0_to_1_without_a_jump()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Easing easing = ease;
            Assert.Equal((0, 1), (easing.At(0), easing.At(1)));
            for (var time = 0f; time < 1; time += 0.001f)
            {
                // A step of 0.001 may change the value by less than 0.05, which leaves room for
                // steep eases but not for a break between two pieces.
                Assert.True(Math.Abs(easing.At(time + 0.001f) - easing.At(time)) < 0.05f, $"{ease} jumps at {time}");
            }
        }
    }

    /// <summary>
    /// Unset behaves like OutQuad, 1 - 0.5² = 0.75. The Back eases leave the range from 0 to 1 on
    /// purpose.
    /// </summary>
    [Theory]
    [InlineData(Ease.Unset, 0.75)]
    [InlineData(Ease.OutQuad, 0.75)]
    [InlineData(Ease.Linear, 0.5)]
    [InlineData(Ease.InCubic, 0.125)]
    [InlineData(Ease.InOutQuint, 0.5)]
    [InlineData(Ease.InBack, -0.0876975)]
    [InlineData(Ease.OutBack, 1.0876975)]
    [InlineData(Ease.OutBounce, 0.765625)]
    public void An_ease_has_its_known_value_half_way(Ease ease, float value) =>
        Assert.Equal(value, ((Easing)ease).At(0.5f), 4);
}
