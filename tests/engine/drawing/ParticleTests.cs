/*
 * Steps one particle emitter through frames of fixed length and checks how many particles live or
 * where they are seen. The constructor gives it simple settings, and each test changes only what
 * it needs before it calls Play. As xUnit makes a new instance for each test, such changes don't
 * reach the others.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class ParticleTests : DrawingFixture
{
    private readonly ParticleEmitter _emitter;

    public ParticleTests() => _emitter = Scene.Create("Sparks").Add(new ParticleEmitter
    {
        PlaysWhenEnabled = false,
        Picture = Plain(SKColors.White),
        Burst = 3,
        Rate = 10,
        Life = 0.5f,
        Speed = 20,
        Direction = 0,
        Size = 4,
        ColorOverLife = [Color.White],
    });

    [Fact]
    public void A_burst_is_followed_by_a_stream_until_it_is_stopped()
    {
        _emitter.Play();
        Assert.Equal(3, _emitter.Count);

        Frames(40, 0.025);
        Assert.True(_emitter.IsEmitting);
        // After one second the burst is long gone, as particles live half a second. The stream
        // keeps 10 * 0.5 = 5 alive.
        Assert.Equal(5, _emitter.Count);

        _emitter.Stop();
        Frames(8, 0.025);
        // 0.2 seconds after the stop about two of the five have run out; the range allows for
        // where the frames fall.
        Assert.InRange(_emitter.Count, 1, 4);

        // Together with the frames above this makes 0.575 seconds, more than the life of the
        // youngest particle.
        Frames(15, 0.025);
        Assert.Equal(0, _emitter.Count);
    }

    [Fact]
    public void The_stream_ends_after_its_duration()
    {
        _emitter.Duration = 0.3f;
        _emitter.Play();
        Frames(20, 0.025);

        Assert.False(_emitter.IsEmitting);
    }

    [Fact]
    public void What_flies_stays_on_its_way_when_the_emitter_moves()
    {
        _emitter.Rate = 0;
        Frames(1);
        _emitter.Play();
        _emitter.Transform.Position = new Vector3(0, 30, 0);
        Frames(10, 0.025);

        // In 0.25 seconds at speed 20 the particles fly 5 units to the right. At (5, 30) they
        // would be if they had moved along with the emitter.
        Assert.Equal([SKColors.White, SKColors.Black, SKColors.Black], ColorsAt(new(5, 0), new(0, 0), new(5, 30)));
    }

    [Fact]
    public void A_small_burst_leaves_no_side_out()
    {
        _emitter.Burst = 4;
        _emitter.Rate = 0;
        _emitter.Speed = 100;
        _emitter.Direction = new Between(0, 360);
        _emitter.Play();
        Frames(9, 0.03);

        using var image = Snapshot.Take();
        using var pixels = image.PeekPixels();
        var white = from x in Enumerable.Range(0, 100)
                    from y in Enumerable.Range(0, 100)
                    where pixels.GetPixelColor(x, y) == SKColors.White
                    select (x < 50, y < 50);
        // Counts the quarters of the picture that show white. Four directions drawn independently
        // would hit all four quarters in only about 9 of 100 runs, so the burst has to spread them
        // over the circle.
        Assert.Equal(4, white.Distinct().Count());
    }

    [Fact]
    public void A_fast_emitter_leaves_a_line_without_gaps()
    {
        _emitter.Burst = 0;
        _emitter.Rate = 400;
        _emitter.Speed = 0;
        Frames(1);
        _emitter.Play();
        // The emitter jumps 30 units within one frame that yields 400 * 0.025 = 10 particles.
        // Spread along the way they are 3 units apart, less than their size of 4; without that
        // they would heap up in one place.
        _emitter.Transform.Position = new Vector3(30, 0, 0);
        Frames(1, 0.025);

        Assert.All(ColorsAt(new(4, 0), new(13, 0), new(22, 0), new(29, 0)), color => Assert.Equal(SKColors.White, color));
    }

    [Fact]
    public void Playing_reaches_the_emitters_below()
    {
        var below = _emitter.SceneObject.Transform;
        // Does not start by itself, so its two particles can only come from the Play of the
        // emitter above.
        var child = Scene.Create("Smoke").Add(new ParticleEmitter { PlaysWhenEnabled = false, Burst = 2 });
        child.Transform.SetParent(below);

        _emitter.Play();
        Assert.Equal(2, child.Count);

        _emitter.Clear();
        Assert.Equal(0, child.Count);
    }
}
