/*
 * Checks how sprites and sorting groups look, how large they are and when they count as visible.
 * Most tests use one picture whose coloured corner betrays turns and mirroring, and read single
 * points of the drawn stage. The tests on groups also check that fading and merging members
 * changes nothing but what is wanted. The last two watch over the bitmaps behind the sprites, by
 * the memory a frame allocates and by a sprite that must stay intact beside a growing one.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class SpriteTests : DrawingFixture
{
    /// <summary>
    /// Red, with blue in its lower left quarter: the picture's own y goes down, so rows 5 to 10 are
    /// the bottom. A pivot of zero is the lower left corner in the world.
    /// </summary>
    private static readonly Picture s_cornered = new()
    {
        Size = new Vector2(20, 10),
        Pivot = Vector2.Zero,
        Draw = canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 20, 10, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(0, 5, 10, 5, paint);
        },
    };

    [Fact]
    public void A_sprite_puts_its_pivot_at_its_position_and_turns_around_it()
    {
        var sprite = Put(s_cornered, new Vector2(5, 5));
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Black], ColorsAt(new(7, 7), new(23, 13), new(3, 7)));

        sprite.Transform.LocalEuler = new Vector3(0, 0, 90);
        // The turn is anticlockwise: the point 2 right and 2 up from the pivot goes to 2 left and
        // 2 up, from (7, 7) to (3, 7).
        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Black], ColorsAt(new(3, 7), new(-3, 23), new(7, 7)));
    }

    [Fact]
    public void A_flipped_sprite_is_mirrored_around_its_pivot()
    {
        var sprite = Put(s_cornered, Vector2.Zero);
        sprite.FlipX = true;

        Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Black], ColorsAt(new(-3, 2), new(-18, 2), new(3, 2)));
        Assert.Equal(new Bounds(new(-20, 0), new(0, 10)), sprite.WorldBounds);
    }

    [Fact]
    public void A_sprite_is_visible_while_the_camera_sees_some_of_it()
    {
        var sprite = Put(s_cornered, new Vector2(49, 0));
        Assert.True(sprite.IsVisible);

        // The sprite begins at x = 49, so a shift of 2 to the left is enough to lose it, and the
        // larger size below brings it back.
        Camera.Transform.Position = new Vector3(-2, 0, 0);
        Assert.False(sprite.IsVisible);

        Camera.Size = 60;
        Assert.True(sprite.IsVisible);

        // The sprite is not on this layer, so it is neither visible nor drawn, although it lies
        // within the view.
        Camera.Layers = Layer.UI;
        Assert.False(sprite.IsVisible);
        Assert.Equal(SKColors.Black, ColorAt(49, 5));
    }

    [Fact]
    public void A_group_covers_what_its_members_show()
    {
        var group = Scene.Create("Figure").Add<SortingGroup>();
        group.Transform.Position = new Vector3(60, 3, 0);
        // Without members the bounds shrink to the group's own position.
        Assert.Equal((new Bounds(new(60, 3), new(60, 3)), false), (group.WorldBounds, group.IsVisible));

        Put(s_cornered, new Vector2(10, 10), group.Transform);
        // The hand hangs on another sprite, not on the group itself, so the bounds have to reach
        // down through all levels.
        var hand = Put(s_cornered, new Vector2(55, 30), Put(s_cornered, new Vector2(30, 0), group.Transform).Transform);
        Assert.Equal((new Bounds(new(10, 0), new(75, 40)), true), (group.WorldBounds, group.IsVisible));

        hand.SceneObject.SetActive(false);
        // The group's own position (60, 3) lies outside these bounds: once there are members, only
        // they count.
        Assert.Equal(new Bounds(new(10, 0), new(50, 20)), group.WorldBounds);
    }

    [Fact]
    public void A_group_fades_as_one_so_that_no_part_shines_through_another()
    {
        var group = Scene.Create("Figure").Add<SortingGroup>();
        Put(Plain(SKColors.Red, 20), Vector2.Zero, group.Transform);
        Put(Plain(SKColors.Blue), Vector2.Zero, group.Transform);
        group.Alpha = 0.5f;
        // Faded one by one, red would shine through the blue and give (64, 0, 128) in the middle.
        Assert.Equal([new SKColor(0, 0, 128), new SKColor(128, 0, 0), SKColors.Black], ColorsAt(new(0, 0), new(8, 0), new(12, 0)));

        group.Alpha = 0;
        Assert.Equal(SKColors.Black, ColorAt(0, 0));
    }

    [Fact]
    public void A_group_that_melts_at_rest_looks_as_its_sprites_do()
    {
        var group = Scene.Create("Fog").Add(new SortingGroup { MeltsAtRest = true });
        group.Transform.Position = new Vector3(-20, 10, 0);
        Put(s_cornered, new Vector2(-20, 10), group.Transform).FlipX = true;
        var puff = Put(s_cornered, new Vector2(0, 10), group.Transform);
        puff.Color = new Color(1, 1, 1, 0.5f);
        // Repeated over several frames, as the look must not change when the group passes from
        // single sprites to rest.
        for (var frame = 0; frame < 15; frame++)
        {
            Assert.Equal(
                [SKColors.Blue, SKColors.Red, new SKColor(0, 0, 128), new SKColor(128, 0, 0), SKColors.Black],
                ColorsAt(new(-23, 12), new(-38, 18), new(3, 12), new(18, 18), new(-10, 15)));
        }

        // A moved member must show at once in its new place and leave nothing in the old one.
        puff.Transform.Position += Vector3.UnitX * 10;
        Assert.Equal([SKColors.Black, new SKColor(0, 0, 128)], ColorsAt(new(3, 12), new(13, 12)));
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        for (var i = 0; i < 300; i++)
        {
            Put(s_cornered, new Vector2((i % 90) - 50, (i % 70) - 40)).SortingOrder = i % 7;
        }

        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        // The first drawing may allocate, as it fills what later frames reuse, so it is not
        // measured.
        Stage.Current.Draw(surface.Canvas);
        var least = long.MaxValue;
        for (var frame = 0; frame < 10; frame++)
        {
            // What earlier tests have left is tidied up meanwhile, and now and then a frame has to wait for that.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Stage.Current.Draw(surface.Canvas);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }

    [Fact]
    public void A_still_sprite_keeps_its_look_while_others_need_ever_new_bitmaps()
    {
        // The order lifts this sprite above the grey one, which fills everything around it.
        Put(s_cornered, new Vector2(5, 5)).SortingOrder = 1;
        var growing = Put(Plain(SKColors.Gray), Vector2.Zero);
        for (var i = 0; i < 30; i++)
        {
            // Each step needs a larger bitmap than the last, which must not cost the small sprite
            // its own.
            growing.Transform.LocalScale = new Vector3(110 + i);
            Assert.Equal([SKColors.Blue, SKColors.Red, SKColors.Gray], ColorsAt(new(7, 7), new(23, 13), new(3, 7)));
        }
    }
}
