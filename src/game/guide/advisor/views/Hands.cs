/*
 * Builds the hand picture and the animators that move it, for views on the canvas and on the map.
 * One kind taps endlessly by itself until an integer parameter picks a state with a fixed number
 * of taps; the other stays invisible until triggers lead it through showing, pressing, lifting and
 * hiding. In both, the body moves below its place, so the owner can position and turn the place
 * without disturbing the animation.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Look;

namespace Game.Expedition.Advisor;

/// <summary>What pointing hands look like, and how they move. The finger's tip is where the element is.</summary>
internal static class Hands
{
    public const string Clicks = "Clicks";
    public const string Disappear = "hand_disappear";
    public const string Show = "Show";
    public const string Hide = "Hide";
    public const string Click = "Click";
    public const string Down = "Down";
    public const string Up = "Up";

    /// <summary>How far a hand lies from what it taps, at most.</summary>
    public const float Reach = Size + Distance;

    /// <summary>How far it draws back between two taps.</summary>
    public const float Distance = 26 * Sizes.Unit;

    /// <summary>
    /// States exist for 1 to 3 clicks; another number in the parameter matches none of them.
    /// </summary>
    private const int MostClicks = 3;
    /// <summary>
    /// From the start of one tap to the next. A tap takes 0.26 + 0.35 = 0.61 s, so the hand rests
    /// 0.14 s in between.
    /// </summary>
    private const float SecondsOfClick = 0.75f;
    private const float Size = 104 * Sizes.Unit;

    // The finger's tip in the picture, from its lower left corner.
    private static readonly Vector2 s_tip = new(0.31f, 0.88f);

    /// <summary>A hand that taps as often as it is told, and then goes, or begins anew.</summary>
    public static (Ui Place, Animator Animator) Create(string name)
    {
        var place = Ui.New(name).Size(1, 1);
        return (place, AddTapping(place));
    }

    public static Animator AddTapping(Ui place)
    {
        var (body, alpha) = AddBody(place);
        var animator = place.Add<Animator>();
        var away = new Vector2(0, -Distance);
        // Both ends of the move are the same, which holds the hand drawn back while it fades in;
        // the first tap starts from there without a jump.
        animator.State("Coming", 0.2f, s => s.Fade(alpha, 0, 1).Move(body, away, away)).Then("Tapping");
        animator.State("Tapping", 1, s => Tap(s, body, 0), loop: true);
        for (var clicks = 1; clicks <= MostClicks; clicks++)
        {
            // A call for each number gives the storyboard its own copy of the count. A lambda
            // written in this loop would share the loop's variable.
            AddClicks(animator, body, alpha, clicks);
        }

        return animator;
    }

    /// <summary>A hand that does what its triggers say.</summary>
    public static (Ui Place, Animator Animator) CreateMoving(Ui place)
    {
        var (body, alpha) = AddBody(place.Size(1, 1));
        var (away, near) = (new Vector2(0, -Distance), Vector2.Zero);
        var animator = place.Add<Animator>();
        // Keeps the hand invisible and drawn back until the first trigger.
        animator.State("Waiting", 0, s => s.Fade(alpha, 0, 0).Move(body, away, away));
        animator.State(Show, 0.25f, s => s.Fade(alpha, 0, 1).Move(body, away, away)).On(Show);
        // Ends pressed, at the near point and at 0.9 of the size, which is where Up begins. A drag
        // moves the place between the two.
        animator.State(Down, 0.12f, s => s.Move(body, away, near, Ease.OutQuad).Scale(body, 1, 0.9f, Ease.OutQuad)).On(Down);
        animator.State(Up, 0.12f, s => s.Move(body, near, away, Ease.OutQuad).Scale(body, 0.9f, 1, Ease.OutQuad)).On(Up);
        // Down for 0.1 s, still until 0.13 s, and back by the end at 0.25 s. TutorialUIMoveHand
        // waits just as long for a click.
        animator.State(Click, 0.25f, s => s
                .Move(body, away, near, Ease.OutQuad, duration: 0.1f).Scale(body, 1, 0.9f, Ease.OutQuad, duration: 0.1f)
                .Move(body, near, away, Ease.InOutSine, at: 0.13f).Scale(body, 0.9f, 1, Ease.InOutSine, at: 0.13f))
            .On(Click);
        animator.State(Hide, 0.2f, s => s.Fade(alpha, 1, 0)).On(Hide);
        return (place, animator);
    }

    public static SceneObject OnMap<TView>(string name, Func<TransformWorldAttachTarget, Animator, TView> create)
        where TView : Component
    {
        var (place, animator) = Create(name);
        return place.Element.Add(create(place.Add<TransformWorldAttachTarget>(), animator)).SceneObject;
    }

    /// <summary>A bubble beside the hand, for things that want some thought.</summary>
    public static Animator AddBubble(SceneObject place)
    {
        var bubble = new Ui(place).Child("Bubble").Pivot(0.5f, 0).At(0, 40 * Sizes.Unit).Size(84 * Sizes.Unit, 84 * Sizes.Unit).Image("ui/bubble");
        bubble.Child("Icon").Anchor(0.5f, 0.54f).Size(50 * Sizes.Unit, 50 * Sizes.Unit).Icon("ui/icon_info");
        var animator = bubble.Add<Animator>();
        RectTransform body = bubble;
        animator.State("Show", 0.25f, s => s.Scale(body, 0.6f, 1, Ease.OutBack));
        return animator;
    }

    /// <summary>A hand that rests.</summary>
    public static (RectTransform Body, CanvasGroup Alpha) AddBody(Ui place)
    {
        // With the pivot on the fingertip, the tip lies on the place itself, and turning or
        // scaling goes around it.
        var body = place.Child("Body").Pivot(s_tip.X, s_tip.Y).At(0, 0).Size(Size, Size).Icon("ui/hand").Alpha(1).Untouchable();
        return (body, body.Get<CanvasGroup>());
    }

    private static void AddClicks(Animator animator, RectTransform body, CanvasGroup alpha, int clicks)
    {
        // Three clicks take 3 * 0.75 + 0.4 = 2.65 s: taps start at 0.2, 0.95 and 1.7 s, the last
        // ends at 2.31 s, and the fade begins at 2.45 s, after it.
        var length = (clicks * SecondsOfClick) + 0.4f;
        animator.State($"Clicks{clicks}", length, s =>
        {
            s.Fade(alpha, 0, 1, duration: 0.15f).Fade(alpha, 1, 0, at: length - 0.2f);
            for (var i = 0; i < clicks; i++)
            {
                Tap(s, body, 0.2f + (i * SecondsOfClick));
            }
        }).On(Clicks, clicks).Event(Disappear, 1);
    }

    /// <summary>
    /// Each tap begins and ends drawn back at full size, so taps can follow each other or loop
    /// without a jump.
    /// </summary>
    private static Storyboard Tap(Storyboard storyboard, RectTransform body, float at)
    {
        var (away, near) = (new Vector2(0, -Distance), Vector2.Zero);
        return storyboard
            .Move(body, away, near, Ease.InQuad, at, duration: 0.18f).Scale(body, 1, 0.9f, Ease.InQuad, at, duration: 0.18f)
            .Move(body, near, away, Ease.OutCubic, at + 0.26f, duration: 0.35f).Scale(body, 0.9f, 1, Ease.OutCubic, at + 0.26f, duration: 0.35f);
    }
}
