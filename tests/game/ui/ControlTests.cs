using System.Numerics;
using Core.Audio;
using Core.UI;
using Core.UI.Components;
using Core.UI.Components.Button;
using Core.UI.Extensions;
using Core.UI.ModuleInjection;
using Core.UI.StateView;
using Core.UI.Utils;
using Engine.Drawing;
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;
using Game.Look;

public sealed class ControlTests : ViewFixture
{
    [Fact]
    public void A_nervous_finger_clicks_once()
    {
        var button = OnCanvas(Ui.New("Buy")).Add<ClickTimeoutButton>();
        var clicks = 0;
        button.Clicked = () => clicks++;

        button.Click();
        Clock.Advance(0.3);
        button.Click();
        Assert.Equal(1, clicks);

        Clock.Advance(0.3);
        button.Click();
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void A_button_sounds_when_it_is_pressed_and_released()
    {
        var (story, button) = (new List<string>(), OnCanvas(Ui.New("Button")).Size(400, 400).Button());
        Container.AddInstance(new RecordingAudio(story));
        var animator = button.Add<ButtonAnimator>();
        animator.SoundDown = new AudioReference("down");
        animator.SoundUp = new AudioReference("up");
        Container.Inject(animator);

        Tap(button);
        Assert.Equal(["PlaySound down", "PlaySound up"], story);

        // A press that was broken off makes no sound when the finger leaves at last.
        animator.OnPointerDown(null!);
        button.Element.SetActive(false);
        button.Element.SetActive(true);
        animator.OnPointerUp(null!);
        Assert.Equal(3, story.Count);
    }

    [Fact]
    public void A_button_that_is_to_breathe_holds_its_breath_under_the_finger()
    {
        var button = OnCanvas(Ui.New("Button").Size(400, 400).Button().Clicks());
        Container.InjectTree(button);
        button.Get<ButtonAnimator>().Breathing = true;
        Assert.InRange(LargestInSeconds(2), 1.05f, 1.07f);

        button.Get<ButtonAnimator>().OnPointerDown(null!);
        Frames(1);
        var held = button.Element.Transform.LocalScale.X;
        Assert.Equal(held, LargestInSeconds(2));

        button.Get<ButtonAnimator>().OnPointerUp(null!);
        Assert.InRange(LargestInSeconds(2), 1.05f, 1.07f);

        float LargestInSeconds(int seconds)
        {
            var largest = 0f;
            for (var frame = 0; frame < seconds * 60; frame++)
            {
                Frames(1);
                largest = Math.Max(largest, button.Element.Transform.LocalScale.X);
            }

            return largest;
        }
    }

    [Fact]
    public void Others_are_switched_together_with_an_object_or_the_opposite_way()
    {
        var (friend, foe) = (Ui.New("Friend"), Ui.New("Foe"));
        var element = OnCanvas(Ui.New("Element"));
        element.Add<DependentActivity>().Targets.Add(friend);
        element.Element.Add(new DependentActivity { Invert = true, Targets = { foe } });
        Assert.Equal((true, false), (friend.Element.IsActiveSelf, foe.Element.IsActiveSelf));

        element.Hidden();
        Assert.Equal((false, true), (friend.Element.IsActiveSelf, foe.Element.IsActiveSelf));
    }

    [Fact]
    public void What_starts_with_its_object_starts_anew_each_time()
    {
        var element = OnCanvas(Ui.New("Element")).Hidden();
        var particles = LoadedScenes.Current.Active.Create("Sparks").Add(new ParticleEmitter { Burst = 3, PlaysWhenEnabled = false });
        element.Element.Add(new ParticlesStarter { ParticleSystems = [particles] });
        var animator = element.Add<Animator>();
        animator.State("Idle");
        animator.State("Open").On("open", true);
        element.Element.Add(new AnimatorAutoStarter { Parameters = [new BoolAnimatorParameter("open", true)] });

        for (var time = 0; time < 2; time++)
        {
            element.Element.SetActive(true);
            Frames(2);
            Assert.Equal((3, "Open"), (particles.Count, animator.Current().Name));
            element.Element.SetActive(false);
        }
    }

    [Theory]
    [InlineData(0, 3, 0, 6, 0, 0.5)]
    [InlineData(1, 0, 1, 1, 315, 0.5)]
    [InlineData(-3, -0.1, -6, 0, 90, 0.5)]
    public void The_middle_of_a_way_looks_along_it(float bx, float by, float cx, float cy, float degrees, float place)
    {
        var rotation = AnimationsHelper.GetMiddleRotation(Vector3.Zero, new Vector3(bx, by, 0), new Vector3(cx, cy, 0), out var weight);

        Assert.Equal((degrees, place), (MathF.Round(rotation + 360) % 360, MathF.Round(weight, 2)));
    }

    [Fact]
    public void A_lifted_element_gets_back_exactly_what_it_had()
    {
        var plain = Ui.New("Plain").Element;
        var canvas = Ui.New("Canvas").Canvas(SortingLayer.UI, 7).Get<Canvas>();

        using (CanvasHighlightUtil.CreateHighlight(plain))
        using (CanvasHighlightUtil.CreateHighlight(canvas.SceneObject, SortingLayer.UIForeground, 23))
        {
            Assert.Equal(new SortingKey(SortingLayer.UIOverlay, 0), plain.Get<Canvas>()!.SortingKey);
            Assert.Equal(new SortingKey(SortingLayer.UIForeground, 23), canvas.SortingKey);
        }

        Assert.Empty(plain.Components);
        Assert.Equal((true, new SortingKey(SortingLayer.UI, 7)), (canvas.OverridesSorting, canvas.SortingKey));
        Assert.NotNull(canvas.SceneObject.Get<PointerTarget>());
        CanvasHighlightUtil.ClearHighlight(plain);
        CanvasHighlightUtil.ClearHighlight(null);
    }

    [Theory]
    [InlineData(UIAnimation.TopToCenter, 0, 1689.6)]
    [InlineData(UIAnimation.BottomToCenter, 0, -1689.6)]
    [InlineData(UIAnimation.LeftToCenter, -1100, 0)]
    [InlineData(UIAnimation.RightToCenter, 1100, 0)]
    public void A_panel_slides_in_from_outside_its_frame(UIAnimation animation, float x, float y)
    {
        var frame = OnCanvas(Ui.New("Frame")).Size(1000, 600);
        var body = frame.Child("Body").At(5, 5);
        var animator = frame.Add<UIAnimator>();
        animator.Panels.Add(new UIPanelAnimation(body, animation, UIAnimation.None));

        // The main target stands still, while its parts still slide.
        Assert.Equal(FlowStatus.Succeeded, animator.Show(frame, frame).Status);
        Assert.Equal(new Vector2(x, y), body.Element.Rect.AnchoredPosition, Near);

        Seconds(0.15);
        Assert.Equal(Vector2.Zero, body.Element.Rect.AnchoredPosition);

        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.01f;
    }

    [Fact]
    public void A_list_scrolls_an_element_into_the_middle()
    {
        var list = OnCanvas(Ui.New("List")).Size(400, 600);
        var content = list.Scroll().Vertical();
        RectTransform[] rows = [.. Enumerable.Range(0, 10).Select(i => (RectTransform)content.Child($"Row {i}").Size(400, 200))];
        Frames(1);
        var view = list.Get<ScrollView>();

        view.ScrollToCenter(rows[4]);
        Assert.Equal(600, content.Element.Rect.AnchoredPosition.Y, 0.01);
        Assert.Equal(0.5f, view.NormalizeScrollDistance(Axis.Vertical, 700), 0.001);
        Assert.Equal(0, view.NormalizeScrollDistance(Axis.Horizontal, 700));

        var scroll = view.ScrollToCenter(rows[9], duration: 0.2f);
        Assert.Equal(FlowStatus.Pending, scroll.Status);
        Seconds(0.2);
        Assert.Equal((FlowStatus.Succeeded, 0), (scroll.Status, view.NormalizedPosition.Y));
    }

    [Fact]
    public void A_column_of_modules_scrolls_by_slots_and_shows_where_there_is_more()
    {
        var frame = OnCanvas(Ui.New("Column")).Size(200, 500);
        var injector = frame.Add<UIModuleInjector>();
        var content = frame.Child("View").Fill().Scroll().Vertical().ModuleRoot("main");
        var column = frame.Element.Add(new UIScrollModuleRoot
        {
            Container = frame,
            ScrollRect = content.Element.Transform.Parent!.SceneObject.Get<ScrollView>()!,
            Root = injector.Roots[0],
            ArrowUp = frame.Child("Up"),
            ArrowDown = frame.Child("Down"),
            SlotHeight = 200,
        });
        Container.Inject(column);
        Assert.Equal((false, false), Arrows());

        for (var i = 0; i < 6; i++)
        {
            injector.Inject(new UIModuleInjection(SlotModule.Address, "main", $"{i}", i));
        }

        Seconds(0.1);
        Assert.Equal((false, true), Arrows());

        column.ScrollDown();
        Seconds(0.4);
        Assert.Equal((200, (true, true)), (content.Element.Rect.AnchoredPosition.Y, Arrows()));
        Assert.Equal([false, true, true, false], column.Root.Injections.Take(4).Select(column.IsFullyVisible));

        var done = 0;
        column.ScrollTo("5", () => done++);
        column.ScrollTo("unknown", () => done += 10);
        Assert.Equal(10, done);
        Seconds(0.2);
        Assert.Equal((11, 700, (true, false)), (done, content.Element.Rect.AnchoredPosition.Y, Arrows()));
        Assert.Equal(ScrollLimit.Elastic, column.ScrollRect.Limit);

        _ = column.Rebuild(active: false);
        Frames(1);
        Assert.False(column.ScrollRect.IsVertical);

        (bool, bool) Arrows() => (column.ArrowUp.IsActiveSelf, column.ArrowDown.IsActiveSelf);
    }

    private Ui OnCanvas(Ui element)
    {
        element.Element.Transform.SetParent(Pool.Transform, keepWorldPlace: false);
        return element;
    }

    [Engine.Assets.Template(Address)]
    public sealed class SlotModule : UIModule
    {
        public const string Address = "Assets/Test/SlotModule";

        public static SceneObject Build()
        {
            var module = Ui.New("Slot").Size(200, 200);
            module.Element.Add<LayoutElement>().KeepsSize = true;
            module.Add<SlotModule>();
            return module;
        }
    }
}
