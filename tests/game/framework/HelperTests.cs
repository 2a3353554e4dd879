/*
 * Covers small helpers for text, colours, animation, layout, cancellation and the scene tree, each
 * by a case of its own with no fields shared between them. Scene objects are made in the active
 * scene, and Frames lets animations run on. The expected numbers follow from the sizes and
 * positions set up in the same test, so they have to be changed together.
 */
using System.Numerics;
using Core.Common.Extensions;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;

public sealed class HelperTests : GameFixture
{
    /// <summary>
    /// The first 3 letters stay as they are. The others remain in the string, inside a colour tag
    /// with alpha 00, and are not cut off.
    /// </summary>
    [Fact]
    public void A_text_is_hidden_from_a_letter_on() =>
        Assert.Equal("Hel<color=#00000000>lo</color>", "Hello".ToOpacity(3));

    [Fact]
    public void Colours_are_alike_within_a_tolerance_in_percent()
    {
        // Green differs by 0.15, which is 5 percent on average over the three colour channels and
        // so lies between the tolerances 4 and 6. Alpha differs by a full 1; if it counted,
        // neither tolerance would do.
        var (green, paler) = (new Color(0.2f, 0.6f, 0.2f), new Color(0.2f, 0.75f, 0.2f, 0));

        Assert.Equal([false, true], [.. new[] { 4f, 6 }.Select(percent => green.ColorTest(paler, percent))]);
    }

    [Fact]
    public void An_animator_begins_anew_at_once_if_it_is_seen()
    {
        var animator = LoadedScenes.Current.Active.Create("Hand").Add<Animator>();
        animator.State("Idle");
        animator.State("Click");
        // Rebinding drops the played Click. An active animator is in Idle, the state added first,
        // without waiting for a frame; an inactive one has no current state yet, so its name is
        // empty.
        Assert.Equal(("Idle", ""), (After(active: true), After(active: false)));

        string After(bool active)
        {
            animator.Play("Click");
            animator.SceneObject.SetActive(active);
            animator.RebindAndReset();
            return animator.Current().Name;
        }
    }

    [Fact]
    public void A_time_line_stops_at_its_beginning()
    {
        var hand = LoadedScenes.Current.Active.Create("Hand");
        var timeline = hand.Add<Timeline>().Draw(1, draw => draw.Scale(hand.Transform, 1, 3, Ease.Linear));
        timeline.Play();
        Frames(30);

        // Stopping alone would leave the scale where 30 frames had brought it, and rewinding alone
        // would let the next 5 frames move it away from 1 again.
        timeline.StopAndReset();
        Frames(5);

        Assert.Equal(1, hand.Transform.LocalScale.X);
    }

    [Theory]
    [InlineData(0.25, 100)]
    [InlineData(1.5, 400)]
    [InlineData(-0.2, 0)]
    public void A_bar_covers_its_share_of_the_frame(float share, float width)
    {
        // The margins of 4 leave a height of 40 - 8 = 32, which the progress doesn't touch. The
        // width is a share of the whole frame, not of the 392 between the margins: 0.25 * 400 =
        // 100. Shares outside 0 to 1 are held at the ends, so 1.5 gives 400 and -0.2 gives 0.
        var bar = Ui.New("Frame").Size(400, 40).Child("Bar").Fill(4, 4, 4, 4).Element.Rect;

        bar.SetHorizontalProgress(share);

        Assert.Equal((width, 32), (bar.Size.X, bar.Size.Y));
    }

    [Fact]
    public void A_joined_token_fires_with_either()
    {
        using var one = new CancellationTokenSource();
        using var other = new CancellationTokenSource();
        var joined = one.Token.Join(other.Token);

        other.Cancel();

        Assert.True(joined.IsCancellationRequested);
    }

    [Fact]
    public void A_tree_is_counted_and_cleared()
    {
        var root = LoadedScenes.Current.Active.Create("Root").Transform;
        var (shown, kept) = (Child(root), Child(root));
        // With the next two lines, root has one active child, shown, and one inactive, kept; shown
        // has two active children and one inactive. That makes 1 active child directly and 1 + 2 =
        // 3 through the tree.
        _ = (Child(shown), Child(shown));
        Child(shown).SceneObject.SetActive(false);
        kept.SceneObject.SetActive(false);

        Assert.Equal((1, 3), (root.GetActiveChildCount(), root.GetActiveChildCount(recursive: true)));
        // HasParent looks further up than the direct parent: root is the grandparent of the tested
        // child and still counts.
        Assert.Equal([true, true, false], [.. new[] { root, shown, kept }.Select(shown.Children[0].HasParent)]);

        root.DestroyChildren(exclude: [kept]);
        Assert.Equal([kept], root.Children);

        static Transform Child(Transform parent)
        {
            var child = new SceneObject("Child").Transform;
            child.SetParentAndReset(parent);
            return child;
        }
    }

    [Fact]
    public void An_element_is_found_on_the_screen_and_in_other_coordinates()
    {
        Screen.Resize(1600, 900);
        var scene = LoadedScenes.Current.Active;
        var camera = scene.Create("Camera").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(30, 40, 0);
        var canvas = scene.Add(Ui.New("Canvas").Canvas(SortingLayer.UI, 0));
        var icon = new Ui(canvas).Child("Icon").At(100, 0).Size(40, 20).Element.Rect;
        icon.SetLocalRotationZ(90);

        // The icon is 40 by 20 around (100, 0). Turned by 90 degrees it covers 20 by 40, which
        // gives 90 to 110 across and -20 to 20 upwards.
        var bounds = icon.TransformBoundsTo(canvas.Transform);
        Assert.Equal(new Vector2(90, -20), bounds.Min, Near);
        Assert.Equal(new Vector2(110, 20), bounds.Max, Near);
        // The canvas lies in the middle of the view although the camera stands at (30, 40).
        Assert.Equal(new Vector2(0.5f), canvas.Transform.GetViewportPosition(), Near);
        Assert.True(icon.ContainsScreenPoint(camera.WorldToScreen(icon.GetBounds().Center)));
        Assert.False(icon.ContainsScreenPoint(Vector2.Zero));

        // With this layer alone the camera no longer serves the canvas, and GetCamera throws
        // instead of returning null.
        camera.Layers = Layer.Default;
        Assert.Throws<InvalidOperationException>(() => canvas.GetCamera());

        // The rotation leaves rounding errors in the floats, so points less than 0.01 apart count
        // as equal.
        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.01f;
    }
}
