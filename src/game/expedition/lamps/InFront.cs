using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Sorting;

namespace Game.Expedition.Lamps;

/// <summary>Draws a thing of the map once more, in front of what lies over the map, and with it whatever stands before it.</summary>
internal sealed class InFront : StageComponent
{
    // What only comes near the rim of its picture doesn't hide anything of it.
    private const float Core = 0.75f;

    private List<SortingTarget> _seen = [];
    private List<SortingTarget> _seenBefore = [];

    public required SortingTarget Thing { get; init; }

    public float Alpha { get; set; }

    public override void Draw(Painter painter)
    {
        if (Alpha <= 0)
        {
            return;
        }

        Find();
        var area = Thing.Renderer!.WorldBounds;
        foreach (var thing in _seen)
        {
            area = area.Union(thing.Renderer!.WorldBounds);
        }

        painter.Enter(space: null, Matrix3x2.Identity);
        painter.PushLayer(area, Alpha);
        foreach (var thing in _seen)
        {
            thing.Renderer!.Draw(painter);
        }

        painter.PopClip();
    }

    // People come and go. What hides only them stays in the dark.
    private void Find()
    {
        (_seen, _seenBefore) = (_seenBefore, _seen);
        _seen.Clear();
        _seen.Add(Thing);
        var lamp = Thing.Renderer!.WorldBounds;
        var core = Bounds.FromCenter(lamp.Center, lamp.Size * Core);
        foreach (var nearer in Thing.ForegroundDependencies)
        {
            // Whoever walks along the core would else flicker with each step.
            if (nearer.Renderer?.WorldBounds.Overlaps(_seenBefore.Contains(nearer) ? lamp : core) == true)
            {
                _seen.Add(nearer);
            }
        }

        _seen.Sort(static (a, b) => a.Renderer!.SortingOrder.CompareTo(b.Renderer!.SortingOrder));
    }
}
