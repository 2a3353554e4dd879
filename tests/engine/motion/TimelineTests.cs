/*
 * Plays timelines made of a storyboard or of a clip from content, and reads the result from the
 * objects that they move. A timeline waits for Play, runs at its Speed until either end and then
 * stops by itself; Evaluate shows the picture for the current Time without playing.
 */
using System.Numerics;
using Engine.Motion;

public class TimelineTests : LoopFixture
{
    [Fact]
    public void A_timeline_plays_to_its_end_and_can_be_set_back()
    {
        var box = Loop.Scenes.Active.Create("box");
        var timeline = box.Add<Timeline>().Draw(1, s => s
            .Scale(box.Transform, 1, 3, Ease.Linear, duration: 0.5f)
            .Scale(box.Transform, 3, 2, Ease.Linear, at: 0.5f));
        Frames(10);
        Assert.Equal(1, box.Transform.LocalScale.X);

        timeline.Play();
        Frames(15);
        Assert.Equal(2, box.Transform.LocalScale.X, 3);
        Frames(50);
        Assert.Equal((false, 2), (timeline.IsPlaying, box.Transform.LocalScale.X));

        // 0.25 s is the middle of the first part, hence a scale of 2. The frames that follow must
        // not move it on, as the timeline is stopped.
        timeline.Time = 0.25f;
        timeline.Stop();
        timeline.Evaluate();
        Frames(5);
        Assert.Equal(2, box.Transform.LocalScale.X, 3);
        timeline.Time = 0;
        timeline.Evaluate();
        Assert.Equal(1, box.Transform.LocalScale.X);
    }

    [Fact]
    public void A_clip_of_content_plays_forward_and_back_from_where_its_parts_rest()
    {
        var box = Loop.Scenes.Active.Create("box");
        var lid = Loop.Scenes.Active.Create("lid").Transform;
        lid.SetParent(box.Transform);
        lid.LocalEuler = new Vector3(0, 0, 10);
        var clip = new SkeletonAnimation { Length = 1, Parts = { ["lid"] = new PartMotion { Rotation = new Curve((0, 0), (1, 40)) } } };
        var timeline = box.Add<Timeline>().Draw(clip);
        timeline.Play();
        Frames(62);
        // The curve is added to the rest of 10 degrees, so the end is 10 + 40 = 50.
        Assert.Equal((false, 50), (timeline.IsPlaying, lid.LocalEuler.Z));

        // Drawn once more, it still knows where the lid rests.
        timeline.Draw(clip).Speed = -2;
        // Going back has to begin at the end. At speed -2 the second is over in 30 frames; after
        // 15 the lid is near 10 + 20 = 30 degrees.
        timeline.Time = 1;
        timeline.Play();
        Frames(15);
        Assert.InRange(lid.LocalEuler.Z, 20, 40);
        Frames(17);
        Assert.Equal((false, 10), (timeline.IsPlaying, lid.LocalEuler.Z));
    }
}
