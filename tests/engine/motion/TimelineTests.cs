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

        timeline.Time = 0.25f;
        timeline.Stop();
        timeline.Evaluate();
        Frames(5);
        Assert.Equal(2, box.Transform.LocalScale.X, 3);
        timeline.Time = 0;
        timeline.Evaluate();
        Assert.Equal(1, box.Transform.LocalScale.X);
    }
}
