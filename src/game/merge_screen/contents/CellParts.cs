using System.Numerics;
using Core.Common.Animations;
using Engine.Motion;
using Engine.Ui;
using Game.Look;
using Game.Merge.Animations;

namespace Game.Merge.UI;

/// <summary>What the pictures of all items have in common.</summary>
internal static class CellParts
{
    public const string BounceTrigger = "click_bounce";
    public const string EmptyTrigger = "empty";
    public const string BounceEnded = "bounceEnded";

    private const float Cell = MergeBoardGrid.CellSize;

    /// <summary>Fills the cell, and goes on with what moves when the item bounces or leans. Items stand on its lower edge.</summary>
    public static Ui CellBody(this Ui view)
    {
        view.Fill().Pivot(0.5f, MergeBoardCell.Floor);
        return view.Child("Body").Fill().Pivot(0.5f, MergeBoardCell.Floor);
    }

    /// <summary>The item itself.</summary>
    public static Ui CellItem(this Ui body) =>
        body.Child("Icon").Fill(Cell * 0.055f, Cell * 0.035f, Cell * 0.055f, Cell * 0.075f).Item();

    /// <summary>How many are in it, at its lower right corner.</summary>
    public static Ui CellCount(this Ui body) =>
        body.Child("Count").Anchor(0.78f, 0.16f).Size(Cell * 0.5f, Cell * 0.3f).Count();

    /// <summary>Movements with which the board suggests to use the item.</summary>
    public static void AddHints(this List<BaseMergeItemAnim> animations, RectTransform body)
    {
        const float Round = 2.4f;
        var hops = new Curve((0, 1), (0.06f, 1.12f), (0.12f, 1), (0.18f, 1.12f), (0.24f, 1), (1, 1));
        var still = new Curve((0, 1), (1, 1));

        // There and back is a whole way, so half of it is where the items are nearest.
        var twice = new Curve((0, 0), (0.07f, 0.5f), (0.14f, 0), (0.21f, 0.5f), (0.28f, 0), (1, 0));
        animations.Add(new MergeItemBounceAnimation(body, Round, hops));
        animations.Add(new MergeItemMoveAnimation(body, Round, 10 * Sizes.Unit, still, twice));
    }

    /// <summary>
    /// Lets something that gives items breathe, and answer a tap: by a bounce, or by a shake when it is empty. Each
    /// answer ends with an event.
    /// </summary>
    public static AnimatorAsyncProxy Giving(this Ui item)
    {
        const float Breath = 1.8f;
        const float Bounce = 0.28f;
        const float Shake = 0.32f;
        const string Idle = "idle";
        RectTransform place = item;
        var animator = item.Add<Animator>();
        animator.State(Idle, Breath, s => s.Value(Breathe, 0, 1, Ease.Linear), loop: true);
        animator.State(BounceTrigger, Bounce, s => s
                .Scale(place, Vector2.One, new Vector2(1.12f, 0.86f), Ease.OutQuad, duration: 0.07f)
                .Scale(place, new Vector2(1.12f, 0.86f), new Vector2(0.94f, 1.1f), Ease.InOutQuad, at: 0.07f, duration: 0.09f)
                .Scale(place, new Vector2(0.94f, 1.1f), Vector2.One, Ease.OutBack, at: 0.16f))
            .On(BounceTrigger).Event(BounceEnded, at: 1).Then(Idle);
        animator.State(EmptyTrigger, Shake, s => s.Value(Turn, 0, 1, Ease.Linear))
            .On(EmptyTrigger).Event(BounceEnded, at: 1).Then(Idle);
        return item.Add<AnimatorAsyncProxy>();

        void Breathe(float time) => place.LocalScale = new Vector3(1, 1.015f - (0.015f * MathF.Cos(time * MathF.Tau)), 1);

        void Turn(float time) => place.LocalEuler = new Vector3(0, 0, 8 * (1 - time) * MathF.Sin(time * MathF.Tau * 2.5f));
    }
}
