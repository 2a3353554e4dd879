using System.Numerics;
using Core.UI.StateView;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.WorldAttachSystem;
using Game.Location;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>What all bubbles over the map look like.</summary>
internal static class Bubbles
{
    /// <summary>A bubble's height without its tail.</summary>
    public const float Height = 84 * Sizes.Unit;

    /// <summary>The width of a price that is one item with its amount.</summary>
    public const float PriceWidth = Height * 1.5f;

    /// <summary>The height of those that stand over many things at once.</summary>
    public const float SmallHeight = 60 * Sizes.Unit;

    /// <summary>The player can pay.</summary>
    public const string On = "On";

    /// <summary>The player lacks something.</summary>
    public const string Off = "Off";

    private const float TailHeight = 34 * Sizes.Unit;

    // Of the tail, what covers the paper's rim.
    private const float TailOverlap = 11 * Sizes.Unit;

    /// <summary>What the price of an object will cover of the map.</summary>
    public static Bounds ForeseePrice(IEntity entity)
    {
        var items = entity.EntityConfig.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs.Count : 0;
        var size = new Vector2(Math.Max(PriceWidth, items * Height), Height + TailHeight - TailOverlap);
        var top = entity.GetPivot(PivotType.Top).WorldPosition;
        return BubblePlace.Foresee(new Vector2(top.X, top.Y), size);
    }

    /// <summary>
    /// A bubble whose tail points at the object. It is white, green where the player can pay, grey where they can't.
    /// Goes on with its paper.
    /// </summary>
    public static Ui Create<TView>(string name, float width, float height, Action<TView> onClick, out TView view)
        where TView : Component, new()
    {
        var bubble = Ui.New(name).Pivot(0.5f, 0).Canvas().States(On, Off);
        var added = view = bubble.Add<TView>();
        bubble.Add<MapTooltipWorldAttachTarget>();
        return bubble.BubblePaper(width, height, () => onClick(added));
    }

    /// <summary>Makes an element look like a bubble. Goes on with the paper.</summary>
    public static Ui BubblePaper(this Ui bubble, float width, float height, Action onClick)
    {
        // The corners of a small bubble leave less room for it.
        var size = Math.Min(1, height / Height);
        var (tail, below) = (TailHeight * size, (TailHeight - TailOverlap) * size);
        bubble.Size(width, height + below);
        var paper = bubble.Child("Paper").Fill(bottom: below).Paper("ui/bubble", "").Button(onClick).Clicks();
        // Fingertips rest on the tail.
        paper.Child("Touch").Anchor(0.5f, 0).Pivot(0.5f, 1).Size(tail, below).HitArea();
        bubble.Element.Add(new BubblePlace { Paper = paper });
        bubble.Child("Tail").Anchor(0.5f, 0).Pivot(0.32f, 0).Size(tail * 48 / 44, tail).Paper("ui/bubble", "_tail").Untouchable();
        return paper;
    }

    /// <summary>Makes room for what a bubble shows this time.</summary>
    public static void Widen(this Component view, float width) =>
        view.SceneObject.Rect.SetSize(view.SceneObject.Rect.Size with { X = width });

    private static Ui Paper(this Ui ui, string picture, string part) => ui.Image(picture + part)
        .When(On, look => look.Image($"{picture}_yes{part}"))
        .When(Off, look => look.Image($"{picture}_no{part}"));
}
