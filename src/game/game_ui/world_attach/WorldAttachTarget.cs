using System.Numerics;
using Game.Location;

namespace Game.Expedition.WorldAttachSystem;

/// <summary>Says over which point of the map an element of the canvas stands, and moves it there.</summary>
public abstract class WorldAttachTarget : Component
{
    /// <summary>Where the element is. For an element of the canvas, that is the point of the map under it.</summary>
    public abstract Vector3 WorldPosition { get; set; }

    public abstract IPivot? Pivot { get; }

    /// <summary>
    /// Whether it fades while something that the player has asked for lies over it. Taps then go to the map, where it was.
    /// </summary>
    public virtual bool GivesWay { get; set; }

    /// <summary>Whether it has to fade, since the player can't use it now.</summary>
    public bool IsClosed { get; set; }

    /// <summary>Whether it has faded.</summary>
    public bool IsAside { get; set; }

    /// <summary>What it covers of the canvas, counted from the middle.</summary>
    public Bounds Bounds
    {
        get
        {
            var (place, size, rect) = (Transform.LocalPosition, Transform.LocalScale.X, SceneObject.Rect.Rect);
            rect = rect with { Max = rect.Max with { Y = FindTop() } };
            return Bounds.FromCorner((rect.Min * size) + new Vector2(place.X, place.Y), rect.Size * size);
        }
    }

    // There is room for more than is always shown, such as the button over a clock.
    private float FindTop()
    {
        var top = 0f;
        var parts = Transform.Children;
        for (var i = 0; i < parts.Count; i++)
        {
            if (parts[i].SceneObject is { IsActiveSelf: true, Rect: var part })
            {
                top = Math.Max(top, part.LocalPosition.Y + part.Rect.Max.Y);
            }
        }

        return top;
    }
}

/// <summary>The usual one: it moves its own object.</summary>
public sealed class TransformWorldAttachTarget : WorldAttachTarget
{
    private IPivot? _pivot;

    public override Vector3 WorldPosition
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public override IPivot? Pivot => _pivot;

    /// <summary>To be called before the target is added.</summary>
    public void SetPivot(IPivot? pivot) => _pivot = pivot;
}
