using System.Numerics;
using Engine.Ui;
using Game.Look;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>Keeps a bubble clear of the HUD and of the screen's edges while its tail goes on pointing at the object.</summary>
internal sealed class BubblePlace : Component
{
    private const float Top = 92 * Sizes.Unit;
    private const float Side = 100 * Sizes.Unit;

    // From the paper's end to where the tail may begin.
    private const float Corner = 40 * Sizes.Unit;

    /// <summary>What counters and buttons leave of the canvas.</summary>
    public static Bounds Room => new((CanvasSpace.Size / -2) + new Vector2(Side, 0), (CanvasSpace.Size / 2) - new Vector2(Side, Top));

    public required RectTransform Paper { get; init; }

    /// <summary>What stands on the paper, if there is something.</summary>
    public RectTransform? Promise { get; set; }

    /// <summary>How far the object would have to move sideways for the whole bubble to be seen.</summary>
    public float Missing { get; private set; }

    /// <summary>What it covers of the canvas where nothing moves it away from its object.</summary>
    public Bounds Bounds { get; private set; }

    /// <summary>To be called when the bubble has been put over its object. When that leaves the screen, so does the bubble.</summary>
    public void KeepInSight()
    {
        var (place, size, screen) = (Transform.LocalPosition, SceneObject.Rect.Size, CanvasSpace.Size / 2);
        var side = Math.Max(0, screen.X - Side - (size.X / 2));
        var reach = Math.Max(0, (size.X / 2) - Corner);
        var wanted = Math.Clamp(place.X, -side, side) - place.X;
        var shift = Math.Clamp(wanted, -reach, reach);
        Missing = wanted - shift;
        Paper.AnchoredPosition = Paper.AnchoredPosition with { X = shift };
        var height = size.Y + (Promise is { SceneObject.IsActive: true } ? Sizes.SmallGap + Promise.Size.Y : 0);
        Bounds = Bounds.FromCorner(new Vector2(place.X - (size.X / 2), place.Y), size with { Y = height });
        KeepBelowCounters(Transform, Bounds);
    }

    /// <summary>Lowers what stands over an object near the upper edge, until the object has left the screen.</summary>
    public static void KeepBelowCounters(Transform sign, Bounds covered)
    {
        var drop = GetDrop(covered.Min.Y, covered.Size.Y);
        if (drop > 0)
        {
            sign.LocalPosition -= new Vector3(0, drop, 0);
        }
    }

    /// <summary>What a bubble of this size would cover of the map over one of its points.</summary>
    public static Bounds Foresee(Vector2 point, Vector2 size)
    {
        var canvas = CanvasSpace.Instance;
        var place = (point - canvas.ToWorld.Translation) / canvas.Scale;
        var corner = new Vector2(place.X - (size.X / 2), place.Y - GetDrop(place.Y, size.Y));
        return Bounds.FromCorner(corner, size).Transform(canvas.ToWorld);
    }

    private static float GetDrop(float y, float height) => Math.Clamp(y + height - ((CanvasSpace.Size.Y / 2) - Top), 0, height);
}
