/*
 * Checks the splines for position and rotation: the values at and between their points, the timing
 * along a way, looping and the refusal of bad arguments.
 */
using System.Numerics;
using Game.Splines;

public sealed class SplineTests
{
    /// <summary>
    /// Outside its times the curve holds its end values. Between two points it follows 3t² - 2t³:
    /// at 0.25 that is 0.1875 - 0.03125 = 0.15625, times 10 gives 1.5625.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0.25f, 1.5625f)]
    [InlineData(0.5f, 5)]
    [InlineData(2, 10)]
    public void Between_two_points_it_starts_and_ends_softly(float time, float value) =>
        Assert.Equal(value, Curve((0, 0), (10, 1)).Get(time).X, 0.0001f);

    [Fact]
    public void It_passes_each_point_at_its_time()
    {
        (float Value, float Time)[] points = [(0, -0.016f), (1, 0), (3.25f, 0.5f), (4, 1)];
        var curve = Curve(points);
        Assert.All(points, point => Assert.Equal(point.Value, curve.Get(point.Time).X, 0.0001f));
    }

    [Fact]
    public void A_way_is_walked_at_an_even_speed_and_a_closed_one_for_ever()
    {
        // The doubled corner counts once, which leaves five keyframes. Lengths ignore Z, so each
        // side is 2 long, the round 8, and with a duration of 8 the corners come every 2 seconds
        // from 1 on. Z runs linearly from 0 to 5 on the first side, so halfway, at time 2, it is
        // 2.5.
        Vector3[] square = [new(0, 0, 0), new(2, 0, 5), new(2, 0, 5), new(2, 2, 5), new(0, 2, 5), new(0, 0, 0)];
        var way = new CatmullRomSpline(square, loop: true, duration: 8, startTime: 1, is2D: true, linearZ: true);
        Assert.Equal(5, way.Keyframes);
        Assert.Equal([1, 3, 5, 7, 9], Enumerable.Range(0, 5).Select(way.GetTime));
        Assert.Equal(2.5f, way.Get(2).Z, 0.0001f);
        foreach (var time in new[] { 1.7f, 3.3f, 8.9f })
        {
            // A round takes 8 seconds, so 16 later is two rounds on. Going back 8 also reaches
            // times before the start.
            Assert.InRange(Vector3.Distance(way.Get(time), way.Get(time + 16)), 0, 0.0001f);
            Assert.InRange(Vector3.Distance(way.Get(time), way.Get(time - 8)), 0, 0.0001f);
        }

        Assert.Throws<ArgumentException>("duration", () => new CatmullRomSpline(square, loop: false, duration: 0));
        Assert.Throws<ArgumentNullException>("points", () => new CatmullRomSpline(null!, loop: false, duration: 1));
    }

    [Fact]
    public void Rotations_turn_the_shorter_way_through_each_of_theirs()
    {
        var quarters = Enumerable.Range(0, 4).Select(i => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, i * MathF.PI / 2)).ToArray();
        // A negated quaternion is the same rotation, but blending towards it unchanged would turn
        // the long way round. The half-way checks would catch that.
        quarters[2] = -quarters[2];
        var turning = new CatmullRomSplineQ(quarters, loop: false, duration: 3);
        for (var quarter = 0; quarter < 3; quarter++)
        {
            Assert.Equal(quarter * 90, Angle(quarter), 0.1f);
            Assert.InRange(Angle(quarter + 0.5f), (quarter * 90) + 30, (quarter * 90) + 60);
        }

        float Angle(float time)
        {
            var right = Vector3.Transform(Vector3.UnitX, turning.Get(time));
            // Atan2 gives -180 to 180; the shift brings this to 0 to 360, so that angles past 180
            // can be compared.
            return (float.RadiansToDegrees(MathF.Atan2(right.Y, right.X)) + 360) % 360;
        }
    }

    private static CatmullRomSpline Curve(params (float Value, float Time)[] points) =>
        new([.. points.Select(point => new CatmullRomSpline.Point(new Vector3(point.Value, 0, 0), point.Time))]);
}
