/*
 * Builds the dialog window in code and defines its animations. Build creates the tap area, the
 * bars, four places for speakers, the bubble and the skip button, and stores in the view what the
 * window's logic uses later. Animate and AnimateSign then add states to one animator, each group
 * on a layer of its own, so that the bubble's movement, the bars, the tint and the sign run
 * independently. The logic drives them by playing states by name or by setting CINEMA_MODE, STYLE,
 * WAITS and TWEEN_OUT, so names and values must agree on both sides.
 */
using System.Numerics;
using Core.UI;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Dialogs;

[Template(Address)]
public partial class DialogWindow
{
    /// <summary>
    /// Also the view that DialogManager opens when neither the dialog's preferences nor the
    /// config's name one.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/Dialogs/DialogWindow";

    // The bubble takes what the portraits leave, whose size follows the screen's shape.
    private const float PortraitShare = 0.237f;
    /// <summary>
    /// The scale of a whole place on a narrow screen; Place scales the name back by the inverse.
    /// </summary>
    private const float NarrowPortrait = 0.76f;
    private const float BubbleHeight = 210 * Sizes.Unit;
    private const float BubbleBottom = 50 * Sizes.Unit;
    private const float PortraitWidth = 372 * Sizes.Unit;
    private const float PortraitHeight = 433 * Sizes.Unit;
    private const float BarHeight = 62 * Sizes.Unit;
    private const float BarDuration = 0.35f;
    private const float ButtonDuration = 0.1f;
    /// <summary>
    /// Seconds from the start of cinema mode until the HUD is gone: Enter waits 0.2 + 0.17 before
    /// it dispatches HIDE, and UIAnimator.DURATION is added for the HUD's own movement.
    /// </summary>
    private const float HudHasLeft = CinemaShowingDelay + HideHUDDelay + UIAnimator.DURATION;

    private static readonly Color s_shade = Color.Parse("1A1230");

    /// <summary>What people and their words leave of the canvas: above these, and between those.</summary>
    public static Bounds FreePart
    {
        get
        {
            // The result is measured from the middle of the canvas. On a canvas 1000 wide, half is
            // 500 and side is 500 * (1 - 0.474) = 263, which leaves 237 for the portraits at
            // either edge.
            var half = CanvasSpace.Size / 2;
            var side = half.X * (1 - (2 * PortraitShare));
            return new(new Vector2(-side, BubbleBottom + BubbleHeight + Sizes.Gap - half.Y), new Vector2(side, half.Y - BarHeight - Sizes.Gap));
        }
    }

    private static SceneObject Build()
    {
        // The order of the children matters, since later ones lie in front. Next fills the window
        // behind everything, and the bars and the stage are untouchable, so taps on them reach it;
        // Skip comes last and takes its own taps.
        var window = Ui.New("DialogWindow").Fill();
        var view = window.Add<DialogWindow>();
        view._order = window.Add<CanvasSortOrderController>();
        view._next = window.Child("Next").Fill().Button().Get<Engine.Ui.Button>();
        var (upper, lower) = (Bar(window, Edge.Top), Bar(window, Edge.Bottom));

        var stage = window.Child("Stage").Fill().Untouchable();
        stage.Add<RTLPage>();

        // Those in the second row stand behind those in the first.
        var places = new[] { Place(stage, 3), Place(stage, 2), Place(stage, 1), Place(stage, 0) };
        // The places were made from 3 down to 0; reversed, the position in the list is the place's
        // number again, which Speech.Index and GetState rely on.
        view._speakers = [.. places.Reverse()];
        var box = stage.Child("Box").Dock(Edge.Bottom, BubbleHeight, BubbleBottom).Alpha(0);
        // Replaces the horizontal anchors, so the box spans 23.7 % to 76.3 % of the width, while
        // its height and its distance from the bottom stay as docked.
        box.Element.Rect.AnchorMin = new Vector2(PortraitShare, 0);
        box.Element.Rect.AnchorMax = new Vector2(1 - PortraitShare, 0);
        var bubble = box.Child("Bubble").Fill().Image("ui/bubble_speech");
        view._bubble = bubble;
        view._text = box.Child("Text")
            .Fill(left: 68 * Sizes.Unit, top: 30 * Sizes.Unit, right: 68 * Sizes.Unit, bottom: 40 * Sizes.Unit)
            .Paragraph("", Sizes.Heading, Inks.Ink).Get<Label>();
        var goesOn = box.Child("GoesOn").Anchor(1, 0).At(-104 * Sizes.Unit, 48 * Sizes.Unit).Size(27 * Sizes.Unit, 21 * Sizes.Unit).Alpha(0);

        // The HUD has nothing to press in this corner, so whoever taps on after the end opens nothing.
        var skip = window.Child("Skip").Anchor(0, 1).Pivot(0, 1).At(Sizes.ScreenMargin, -BarHeight - Sizes.SmallGap)
            .RoundButton(Paint.Blue, "ui/icon_skip", view.Skip).Alpha(0);
        view._skip = skip.Get<Engine.Ui.Button>();
        // Needs the box in its final position, because Animate reads that as the place where the
        // movements end.
        view._animator = Animate(window, box, bubble, upper, lower, skip);
        AnimateSign(view._animator, goesOn);
        return window;
    }

    private static Ui Bar(Ui window, Edge edge) => window.Child("Bar").Dock(edge, BarHeight).Image(s_shade).Untouchable();

    private static SpeakerView Place(Ui stage, int index)
    {
        // Even numbers stand on the left, and 0 and 1 in front. Place 0 is 10 units in from the
        // left edge, place 2 is 250, and place 3 is -250 from the right edge.
        var (isLeft, isInFront) = (index % 2 == 0, index < 2);
        var side = isLeft ? 0 : 1;
        var inward = (isInFront ? 10 : 250) * Sizes.Unit * (isLeft ? 1 : -1);
        var place = stage.Child($"Speaker{index}").Anchor(side, 0).Pivot(side, 0).At(inward, 0).Size(PortraitWidth, PortraitHeight).Alpha(1);
        // The pivot is at the middle of the lower edge, so a listener who shrinks to 0.94 stays on
        // the ground.
        var figure = place.Child("Figure").Pivot(0.5f, 0).Fill();

        // Portraits look to the left. In Arabic people change sides, and turn round.
        var mirror = figure.Child("Mirror").Fill();
        // The turn has an object of its own, inside the figure: the animator scales the figure and
        // would collide with it there. Name and emotion are outside, so they aren't mirrored.
        mirror.Element.Rect.LocalScale = new Vector3(isLeft ? -1 : 1, 1, 1);
        mirror.Add<RTLTransform>();
        var avatar = mirror.Child("Avatar").Fill().Image(Color.White).Get<Image>();
        avatar.KeepsAspect = true;
        var name = place.Child("Name").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 8 * Sizes.Unit).Size(220 * Sizes.Unit, 46 * Sizes.Unit)
            .Image("ui/hud_pill").Child("Text").Fill(left: 20, right: 20, bottom: 6).Number(Sizes.CardTitle).Say(default);

        // On a narrow screen people are smaller, but not what is written below them.
        RectTransform label = place.Element.Transform.Find("Name")!.SceneObject.Rect;
        // The label gets the inverse of the place's scale: at 0.76 it is scaled by about 1.32, at
        // 1.3 by about 0.77, so its size on the screen stays the same.
        place.Add<AspectRatioDependent>().Scale = new(
            new Vector3(NarrowPortrait), new Vector3(1.3f), () => label.LocalScale = Vector3.One / place.Element.Transform.LocalScale);
        // Sits at the upper corner that faces the middle of the screen: at 0.92 of the width on
        // the left, at 0.08 on the right.
        var emotion = place.Child("Emotion").Anchor(isLeft ? 0.92f : 0.08f, 0.9f).Size(96 * Sizes.Unit, 96 * Sizes.Unit).Image("ui/bubble").Hidden();

        var animator = place.Add<Animator>();
        RectTransform body = figure;
        var group = place.Get<CanvasGroup>();
        // Scaling is on the first layer and fading on layer 1, so somebody can appear and begin to
        // speak at the same time.
        animator.State("Listening", 0.15f, s => s.Scale(body, 1, 0.94f)).On(SpeakerView.IS_ACTIVE, false);
        animator.State("Speaking", 0.22f, s => s.Scale(body, 0.94f, 1, Ease.OutBack)).On(SpeakerView.IS_ACTIVE, true);
        animator.State("Gone", 0.2f, s => s.Fade(group, 1, 0), layer: 1).On(SpeakerView.IS_VISIBLE, false);
        animator.State("There", 0.2f, s => s.Fade(group, 0, 1), layer: 1).On(SpeakerView.IS_VISIBLE, true);
        return place.Element.Add(new SpeakerView
        {
            Avatar = avatar,
            AvatarName = name.Get<LocalizationModule>(),
            Animator = animator,
            Emotion = emotion.Child("Sign").Fill(14 * Sizes.Unit, 12 * Sizes.Unit, 14 * Sizes.Unit, 16 * Sizes.Unit).Add<IconView>(),
        });
    }

    private static Animator Animate(Ui window, Ui box, Ui bubble, Ui upper, Ui lower, Ui skip)
    {
        const float Slide = 130 * Sizes.Unit;
        var animator = window.Add<Animator>();
        RectTransform paper = box;
        var group = box.Get<CanvasGroup>();
        // The resting place of the box; both ways in end here and the way out starts here.
        var place = paper.AnchoredPosition;
        // This state and the two ways in have no condition: Enter plays them by the names in
        // DEFAULT, TWEEN_LEFT and TWEEN_RIGHT.
        animator.State("Default", 0, s => s.Fade(group, 0, 0));
        Come("TWEEN_IN_LEFT", -Slide);
        Come("TWEEN_IN_RIGHT", Slide);
        animator.State("Out", 0.2f, s => s.Fade(group, 1, 0).Move(paper, place, place - new Vector2(0, 60), Ease.InQuad)).On(TWEEN_OUT);

        var (top, bottom) = ((RectTransform)upper, (RectTransform)lower);
        var (topAway, bottomAway) = (new Vector2(0, BarHeight), new Vector2(0, -BarHeight));
        var button = skip.Get<CanvasGroup>();
        // Keeps bars and button out of sight until CINEMA_MODE is set, so a dialog that isn't
        // cinematic never shows them.
        animator.State("Open", 0, s => s.Move(top, topAway, topAway).Move(bottom, bottomAway, bottomAway).Fade(button, 0, 0), layer: 1);

        // The button takes the place of the player's level, so it comes after that has left, and goes before it is back.
        animator.State("Cinema", HudHasLeft + ButtonDuration, s => s
                .Move(top, topAway, default, Ease.OutCubic, duration: BarDuration)
                .Move(bottom, bottomAway, default, Ease.OutCubic, duration: BarDuration)
                .Fade(button, 0, 1, at: HudHasLeft), layer: 1)
            .On(CINEMA_MODE, true);
        // The button is gone after 0.1 s, while the bars take the whole 0.25 s.
        animator.State("Ending", 0.25f, s => s
                .Move(top, default, topAway, Ease.InCubic)
                .Move(bottom, default, bottomAway, Ease.InCubic)
                .Fade(button, 1, 0, duration: ButtonDuration), layer: 1)
            .On(CINEMA_MODE, false);

        var image = bubble.Get<Image>();
        // The numbers are the values of SpeechStyle, which LetSpeak casts to int for STYLE; a new
        // style needs a tint here.
        foreach (var (style, tint) in new[] { (0, "FFFFFF"), (1, "FFF6D2"), (2, "FFDCD2"), (3, "DCE7F5"), (4, "FFF0C4") })
        {
            var color = Color.Parse(tint);
            // Start and end are the same colour, so the tint doesn't fade over from the previous
            // one.
            animator.State($"Style{style}", 0.1f, s => s.Tint(image, color, color), layer: 2).On(STYLE, style);
        }

        return animator;

        // The box is fully visible after half of the 0.3 s, while it still slides and grows into
        // place.
        void Come(string name, float from) => animator.State(name, 0.3f, s => s
            .Fade(group, 0, 1, duration: 0.15f)
            .Move(paper, place + new Vector2(from, 0), place, Ease.OutBack)
            .Scale(paper, 0.92f, 1, Ease.OutBack));
    }

    /// <summary>Shows that a tap goes on.</summary>
    private static void AnimateSign(Animator animator, Ui sign)
    {
        const int Layer = 3;
        const float Round = 1.8f;
        RectTransform arrow = sign.Child("Arrow").Fill().Image("ui/goes_on");
        var group = sign.Get<CanvasGroup>();
        var low = new Vector2(0, -5 * Sizes.Unit);
        animator.State("Talking", 0, s => s.Fade(group, 0, 0), layer: Layer).On(WAITS, false);
        // The sign fades in once and then passes to the nodding, which has no condition of its
        // own.
        animator.State("Waiting", 0.25f, s => s.Fade(group, 0, 1), layer: Layer).On(WAITS, true).Then("Nodding");
        // Goes down for 0.9 s and back up for 0.9 s; it ends where it began, so the loop doesn't
        // jump.
        animator.State("Nodding", Round, s => s
            .Move(arrow, Vector2.Zero, low, Ease.InOutSine, duration: Round / 2)
            .Move(arrow, low, Vector2.Zero, Ease.InOutSine, at: Round / 2), loop: true, layer: Layer);
    }
}
