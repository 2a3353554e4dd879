/*
 * Shows a speech bubble, with or without an arrow or finger, and keeps the bubble off what it
 * speaks of. Build makes the objects: slots as large as the bubble, the arrow with its looks, and
 * the bubble itself. Initialize fills them from the model and calls Place, and ShowCompletion
 * raises the canvas and plays the entrance. Update compares the anchor with _anchor, the local
 * point that Place last used, and places everything again when they differ.
 */
using System.Numerics;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;
using Game.Expedition.Advisor;
using Game.HardHints;
using Game.Look;

namespace Game.UI;

/// <summary>Somebody explains something, and points at it.</summary>
[Template(CharacterBubbleHardHintModelBase.Address)]
public sealed class CharacterBubbleHardHintView : HardHintView<CharacterBubbleHardHintModelBase>, IUpdate
{
    private const float Width = 560 * Sizes.Unit;
    private const float Height = 170 * Sizes.Unit;
    private const float Margin = 48 * Sizes.Unit;

    // The counters stay in sight.
    private const float UpperMargin = 104 * Sizes.Unit;
    private const float Pointer = 92 * Sizes.Unit;

    // From where a pointer stands to its tip, so that it touches a cell of the board, and a button, too.
    private const float Reach = 66;
    /// <summary>
    /// Side of the square kept free around each point. A slot is in the way as soon as it overlaps
    /// that square, even if the middle itself stays visible.
    /// </summary>
    private const float Cell = 90 * Sizes.Unit;
    private const float Speaker = 165 * Sizes.Unit;

    // Above what a hint lifts.
    private const int Order = 30;

    /// <summary>
    /// Filled by AddSlot under the names that a model may give as BubbleSlot. Place also searches
    /// it for a free slot.
    /// </summary>
    private readonly Dictionary<string, RectTransform> _slots = [];
    private LocalizationModule _description = null!;
    private RectTransform _bubble = null!;
    private RectTransform _leftSlot = null!;
    private RectTransform _rightSlot = null!;
    private HintArrow _arrow = null!;
    private Animator _animator = null!;
    private Vector3 _anchor;

    /// <summary>
    /// Without an arrow the anchor means nothing and may be the zero vector. Counting it would bar
    /// a slot that happens to lie over the origin of the world.
    /// </summary>
    private IEnumerable<Vector3> PointedAt => Model.ArrowLook == HintArrowLook.None ? [] : [Model.AnchorPosition];

    /// <summary>
    /// The mark counts only while it is active, since an inactive one may still have the position
    /// of an earlier choice.
    /// </summary>
    private IEnumerable<Vector3> Chosen =>
        AnchorManager.TryGetAnchor<IAnchorTransform>("Merge Selection Mark", out var mark) && mark.GetTransform().SceneObject.IsActive
            ? [mark.GetTransform().Position]
            : [];

    /// <summary>Follows what the window, or another language, moves.</summary>
    public void Update()
    {
        // Compared in local space, so that a moved or rescaled window counts as well as a moved
        // target. The cells and the selection mark don't set off a new placement; they are read
        // when one happens.
        if (Model is not null && Transform.ToLocal(Model.AnchorPosition) != _anchor)
        {
            Place();
        }
    }

    protected override Flow Initialize()
    {
        _description.UpdateKey(Model.HintKey);
        _arrow.SceneObject.SetActive(Model.ArrowLook != HintArrowLook.None);
        // Without a look the arrow object is off, so its rotation, offset and look are left as
        // they are.
        if (Model.ArrowLook != HintArrowLook.None)
        {
            _arrow.Rotation = Model.AnchorRotation;
            _arrow.Offset = Model.AnchorOffset;
            _arrow.Look = Model.ArrowLook;
        }

        Place();
        return Flow.Completed;
    }

    protected override Flow ShowCompletion()
    {
        Canvas.OverridesSorting = true;
        Canvas.SortingKey = new SortingKey(SortingLayer.UIOverlay, Order);
        _animator.Play("Show");
        return base.ShowCompletion();
    }

    private static SceneObject Build()
    {
        var place = Ui.New("CharacterBubble").Fill().Untouchable();
        var view = place.Add<CharacterBubbleHardHintView>();
        view._leftSlot = view.AddSlot(place, "Left", 0, 0.5f);
        view._rightSlot = view.AddSlot(place, "Right", 1, 0.5f);
        view.AddSlot(place, "LeftTopCorner", 0, 1);
        view.AddSlot(place, "LeftBottomCorner", 0, 0);
        view.AddSlot(place, "RightBottomCorner", 1, 0);

        var arrow = place.Child("Arrow").Size(1, 1);
        var look = arrow.Child("Look").Size(1, 1);
        // These names must equal the members of HintArrowLook, because HintArrow sets the state by
        // the member's name. A new look needs its member, its state here and a child shown in it.
        var states = arrow.States("None", "Arrow", "Finger", "FingerTap").Get<StateViewContainer>();
        // HintArrow lifts the look by the model's offset, and the tip hangs this far below it.
        // With the default offset of 120 the tip stands 120 - 66 = 54 from the point.
        var tip = look.Child("Tip").At(0, -Reach).Size(1, 1);
        tip.Child("Arrow").Pivot(0.5f, 0.05f).At(0, 0).Size(Pointer, Pointer).Icon("ui/pointer_arrow").ShownIn("Arrow");
        Hands.AddBody(tip.Child("Finger").Size(1, 1).Turn(180).ShownIn("Finger"));

        // Between two taps it rests where the others do, so that it never leaves what is to be tapped.
        Hands.AddTapping(tip.Child("Tapping finger").At(0, -Hands.Distance).Size(1, 1).Turn(180).ShownIn("FingerTap"));
        view._arrow = arrow.Element.Add(new HintArrow { ArrowTransform = look, StateViewContainer = states });

        // The left slot is only a first parent; PutInto moves the bubble from there.
        var bubble = new Ui(view._leftSlot.SceneObject).Child("Bubble").Size(Width, Height).Image("ui/bubble").Alpha(1);
        view._bubble = bubble;

        bubble.Add<RTLPage>();

        // The hat looks out of the bubble.
        bubble.Child("Speaker").Anchor(0, 0).Pivot(0, 0).At(14 * Sizes.Unit, 12 * Sizes.Unit).Size(Speaker, Speaker * 1.16f)
            .Icon("map/characters/keeper_portrait_happy");
        view._description = bubble.Child("Text")
            .Fill(left: Speaker + (24 * Sizes.Unit), top: 24 * Sizes.Unit, right: 34 * Sizes.Unit, bottom: 30 * Sizes.Unit)
            .Paragraph("", Sizes.Heading, Inks.Ink).Say(default).Get<LocalizationModule>();
        RectTransform paper = bubble;
        var group = bubble.Get<CanvasGroup>();
        view._animator = place.Add<Animator>();
        // The fade ends after 0.15 of the 0.25 seconds, so the bubble is already opaque while its
        // scale still swings into place.
        view._animator.State("Show", 0.25f, s => s.Scale(paper, 0.8f, 1, Ease.OutBack).Fade(group, 0, 1, duration: 0.15f));
        return place;
    }

    private RectTransform AddSlot(Ui place, string name, float x, float y)
    {
        // Anchor and pivot are the same, so the slot hugs its edge or corner, and the offset
        // pushes it inwards. For (0, 1), the left top corner, that is Margin to the right and
        // UpperMargin down; for y = 0.5 there is no vertical shift.
        var slot = place.Child(name).Anchor(x, y).Pivot(x, y).Size(Width, Height)
            .At(x == 0 ? Margin : -Margin, y switch { 0 => Margin, 1 => -UpperMargin, _ => 0 });
        return _slots[name] = slot;
    }

    private void Place()
    {
        _anchor = Transform.ToLocal(Model.AnchorPosition);
        _arrow.Position = new Vector2(_anchor.X, _anchor.Y);
        // The side across from the point is preferred: at X = 200 the left slot, at X = -200 or 0
        // the right one.
        var slot = _anchor.X > 0 ? _leftSlot : _rightSlot;
        // Without a name the test ends at the null check and the side chosen above stands. A known
        // name replaces it through the out argument. An unknown one skips the move, so the bubble
        // stays in its present slot although the arrow has moved.
        if (Model.BubbleSlot is null || _slots.TryGetValue(Model.BubbleSlot, out slot))
        {
            // Slots are as large as the bubble, so they can be tested before it moves. If the
            // wanted slot is in the way, a free one is taken; if none is free, the wanted one is
            // used after all.
            PutInto(IsInTheWay(slot) ? _slots.Values.FirstOrDefault(other => !IsInTheWay(other)) ?? slot : slot);
        }
    }

    /// <summary>Whether a bubble in the slot would hide what it speaks of, or what the player has chosen.</summary>
    private bool IsInTheWay(RectTransform slot) => Model.Cells.Concat(PointedAt).Concat(Chosen).Select(slot.ToLocal)
        .Any(middle => slot.Rect.Overlaps(Bounds.FromCenter(new Vector2(middle.X, middle.Y), new Vector2(Cell))));

    private void PutInto(RectTransform slot)
    {
        _bubble.SetParent(slot, keepWorldPlace: false);
        _bubble.AnchoredPosition = Vector2.Zero;
    }
}
