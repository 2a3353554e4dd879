/*
 * Sets up a small figure of named parts and plays animations on it that are written as JSON. An
 * animation changes its parts relative to the place where they rest, can show one child after
 * another as pictures, and reports its start and end. SetAnimation applies the first picture at
 * once; after that the tests either run frames or set TrackTime and call Evaluate.
 */
using System.Numerics;
using Engine.Motion;
using Newtonsoft.Json;

public class SkeletonTests : LoopFixture
{
    /// <summary>
    /// Positions and the area are drawn in hundredths of a scene unit, so "y": 10 lifts a part by
    /// 0.1. The times in a curve are shares of the animation's length, not seconds.
    /// </summary>
    private const string Data = """
        {
          "area": { "min": { "x": -50, "y": 0 }, "max": { "x": 50, "y": 200 } },
          "animations": {
            "walk": {
              "length": 0.5,
              "frames": ["front"],
              "parts": {
                "front/leg": { "rotation": [[0, 0], [0.25, 30], [0.75, -30], [1, 0]], "y": 10 },
                "shadow": { "scaleX": [[0, 1], [1, 3]] }
              }
            },
            "turn": { "length": 1, "frames": ["front", "back"] }
          }
        }
        """;

    private readonly SceneObject _figure = new("figure");
    private readonly Skeleton _skeleton;
    private readonly Transform _leg;
    private readonly List<string> _events = [];

    public SkeletonTests()
    {
        // The leg hangs below front, which is why the data names it by the path "front/leg".
        var front = Part("front", _figure.Transform, new Vector3(1, 0, 0));
        _leg = Part("leg", front, new Vector3(0, 2, 0));
        Part("back", _figure.Transform, default);
        Part("shadow", _figure.Transform, new Vector3(0.5f, 0, 0));
        _skeleton = _figure.Add<Skeleton>();
        _skeleton.Data = JsonConvert.DeserializeObject<SkeletonData>(Data)!;
        _skeleton.Started += name => _events.Add("start " + name);
        _skeleton.Completed += name => _events.Add("end " + name);
        Loop.Scenes.Active.Add(_figure);
    }

    [Fact]
    public void Parts_leave_their_place_of_rest_as_drawn_and_return_to_it()
    {
        Assert.Equal(0.5f, _skeleton.SetAnimation("walk", loop: true));
        Assert.Equal(new Vector3(0, 2.1f, 0), _leg.LocalPosition);

        // 0.125 s of 0.5 s is the share 0.25, where the curve reaches 30 degrees.
        _skeleton.TrackTime = 0.125f;
        _skeleton.Evaluate();
        Assert.Equal(30, _leg.LocalEuler.Z, 3);

        _skeleton.SetAnimation("turn", loop: false);
        // "turn" does not mention the leg, so the leg must go back to its rest and not keep the
        // last pose of "walk".
        Assert.Equal((new Vector3(0, 2, 0), Vector3.Zero), (_leg.LocalPosition, _leg.LocalEuler));
    }

    [Fact]
    public void Each_animation_takes_over_little_by_little_and_tools_are_there_only_while_they_are_used()
    {
        // The blend lasts 0.1 s or 6 frames. The leg is listed as a tool, so it is hidden in
        // "rest", which does not use it, and shown in "work".
        _skeleton.Data = JsonConvert.DeserializeObject<SkeletonData>("""
            {
              "blend": 0.1,
              "tools": { "leg": "" },
              "animations": { "work": { "parts": { "front/leg": { "y": 100 }, "front": { "y": 100 } } }, "rest": {} }
            }
            """)!;
        _skeleton.SetAnimation("rest", loop: true);
        Assert.False(_leg.SceneObject.IsActiveSelf);
        _skeleton.SetAnimation("work", loop: true);
        Assert.True(_leg.SceneObject.IsActiveSelf);
        // The new animation has no weight yet at its first moment. After 3 frames front is half
        // way up, after 6 it has its full offset of 1, and the leg stands at 2 + 1.
        Assert.Equal(0, _leg.Parent!.LocalPosition.Y);
        Frames(3);
        Assert.Equal(0.5f, _leg.Parent.LocalPosition.Y, 3);
        Frames(3);
        Assert.Equal((1, 3), (_leg.Parent.LocalPosition.Y, _leg.LocalPosition.Y));
    }

    [Fact]
    public void A_flip_book_shows_one_picture_after_another_and_hides_the_others()
    {
        _skeleton.SetAnimation("turn", loop: false);
        Assert.Equal("front shadow", Shown());
        // Two pictures share one second, so the second one is due after 30 frames. It stays when
        // the animation is over.
        Frames(31);
        Assert.Equal("back shadow", Shown());
        Frames(60);
        Assert.Equal("back shadow", Shown());
        _skeleton.SetAnimation("walk", loop: false);
        Assert.Equal("front shadow", Shown());

        // Looks at the direct children only, sorted by name. The shadow is always among them,
        // because it is not a picture of any animation.
        string Shown() => string.Join(' ', _figure.Transform.Children
            .Where(child => child.SceneObject.IsActiveSelf).Select(child => child.SceneObject.Name).Order());
    }

    [Fact]
    public void Start_and_end_are_reported_of_a_loop_after_each_round()
    {
        _skeleton.SetAnimation("turn", loop: false);
        Frames(130);
        _skeleton.SetAnimation("walk", loop: true);
        // Twice the speed shortens a round of "walk" to 0.25 s or 15 frames, so 35 frames hold two
        // ends. "turn" does not loop and ends once, however long it stands.
        _skeleton.TimeScale = 2;
        Frames(35);
        Assert.Equal(["start turn", "end turn", "start walk", "end walk", "end walk"], _events);
    }

    [Fact]
    public void A_flipped_figure_is_its_mirror_image()
    {
        _skeleton.SetAnimation("walk", loop: true);
        _skeleton.TrackTime = 0.1f;
        _skeleton.Evaluate();
        // A point beside the leg's own axis, so that a turn in the wrong direction would show and
        // not just a wrong position.
        var foot = _leg.ToWorldPoint(new Vector3(0.3f, -1, 0));

        _skeleton.FlipX = true;
        _skeleton.Evaluate();

        var mirrored = _leg.ToWorldPoint(new Vector3(0.3f, -1, 0));
        // The figure stands at x = 0, so its mirror image differs only in the sign of x.
        Assert.Equal((-foot.X, foot.Y), (mirrored.X, mirrored.Y), Near);
        static bool Near((float X, float Y) a, (float X, float Y) b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y) < 1e-4f;
    }

    [Fact]
    public void Its_area_is_known_from_the_start_and_a_missing_animation_is_an_error()
    {
        _figure.Transform.LocalPosition = new Vector3(10, 0, 0);
        // No animation has been set yet. The area of 100 by 200 becomes 1 by 2 and moves along
        // with the figure to x = 10.
        Assert.Equal(new Bounds(new Vector2(9.5f, 0), new Vector2(10.5f, 2)), _skeleton.Bounds);
        Assert.Throws<ArgumentException>(() => _skeleton.SetAnimation("fly", loop: true));
    }

    private static Transform Part(string name, Transform parent, Vector3 position)
    {
        var part = new SceneObject(name).Transform;
        part.SetParent(parent);
        // Set after the parent, so that it holds as the place relative to that parent, from which
        // the animations start.
        part.LocalPosition = position;
        return part;
    }
}
